/*
 * Builds the table of all answers by path while the module loads. It collects the exports of the
 * neighbouring files, keeps those with a key of a `Feature` and merges them, so a new feature
 * needs no entry here.
 */
import type { Answers, Feature } from "../answer";
import { moduleAnswers } from "./modules";

/**
 * Loaded eagerly, because `features` is computed right below. This file is left out so that it
 * does not import itself.
 */
const files = import.meta.glob<Record<string, unknown>>(["./*.ts", "./*/index.ts", "!./index.ts"], { eager: true });

const parts = ["paths", "groups", "modules"] as const;
const isFeature = (value: unknown): value is Feature =>
  typeof value === "object" && value !== null && parts.some((part) => part in value);

/** The whole sample API: whatever a file beside this one exports as a `Feature`. */
const features = Object.values(files)
  .flatMap((file) => Object.values(file))
  .filter(isFeature);

/**
 * On a duplicate key the later feature wins; features without this part add nothing.
 */
const joined = <K extends keyof Feature>(key: K) => Object.assign({}, ...features.map((feature) => feature[key]));

export const answers: Answers = { ...joined("paths"), ...moduleAnswers(joined("groups"), joined("modules")) };
