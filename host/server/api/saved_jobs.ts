import type { Feature } from "../answer";
import { sampleJobPage } from "./samples/jobs";

export const savedJobs: Feature = { groups: { 1175: (form) => sampleJobPage(form, 27, 1401) } };
