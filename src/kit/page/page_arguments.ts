import { useState } from "preact/hooks";
import { jsonToMapWithStringKeyNullable } from "#json/json_safety";
import { type PageContext, usePageContext } from "#platform/page_context";

interface ArgumentsType<T> {
  new (): T;
  fromJson(json: unknown): unknown;
}

/** What the host opened a page with, as the page's own record of arguments; a lone value goes by the name "params". */
export function readPageArguments<T>(type: ArgumentsType<T>, { pageArguments }: PageContext): T {
  return type.fromJson(jsonToMapWithStringKeyNullable(pageArguments) ?? { params: pageArguments }) as T;
}

/** The arguments of the calling view's page. */
export function usePageArguments<T>(type: ArgumentsType<T>): T {
  const page = usePageContext();
  return useState(() => readPageArguments(type, page))[0];
}
