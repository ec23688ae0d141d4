import type { ComponentChildren } from "preact";
import { useState } from "preact/hooks";
import type { ApplyResultEntity } from "#jobs/application_records";
import { UKHostErrorPage } from "#kit/host_error_page";
import { usePageContext } from "#platform/page_context";
import { readApplication } from "./records";

/** A page about the application that the host has opened it with. */
export function ApplicationPage({ children }: { children: (application: ApplyResultEntity) => ComponentChildren }) {
  const page = usePageContext();
  const [application] = useState(() => readApplication(page));
  return application ? children(application) : <UKHostErrorPage message="报名信息加载失败,点击返回" />;
}
