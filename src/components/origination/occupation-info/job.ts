import type { ComponentType } from "react";
import type { EnteredAmount } from "@/base-models/values";
import type { Option } from "@/framework/elements/api/display/options";
import type { DateFieldProps } from "@/framework/elements/api/fields/date-field";
import { type AddressEntry, emptyAddress } from "@/framework/elements/api/places/address-input";
import type { StepContext } from "../step";

export interface OccupationSettings {
  /** The types of employment that have a status; null: all for which the bank knows one. */
  withStatus: readonly string[] | null;
  /** The bank has a list of employers. */
  listed: boolean;
  /** Whether position, salary and the employer's address are asked for. */
  details: boolean;
  /** What is sent as the employer of those who have none. */
  noEmployer: string;
  /** The last three years must be accounted for. */
  allYears: boolean;
  /** Asks since when. */
  Since: ComponentType<DateFieldProps>;
}

/** One of an applicant's employments, present or past. */
export interface Job {
  id?: string;
  type: string;
  status: string;
  employerName: string;
  designation: string;
  grossAnnualSalary: EnteredAmount;
  employerAddress: AddressEntry;
  startDate: string;
  endDate: string;
  /** The first one, which is the present one. */
  primary: boolean;
  /** The employer by whom the bank has known it. */
  knownOf: string;
}

export interface JobType {
  code: string;
  description: string;
  statuses: readonly Option[];
}

export type AskingJobs = StepContext<OccupationSettings>;

export const newJob = ({ application }: AskingJobs, primary = false): Job => ({
  type: "",
  status: "",
  employerName: "",
  designation: "",
  grossAnnualSalary: { amount: null, currency: application.currency },
  employerAddress: emptyAddress(),
  startDate: "",
  endDate: "",
  primary,
  knownOf: "",
});

/** Leaves of it only what is `kept`, and nothing of what the bank alone knows. */
function renew(job: Job, about: AskingJobs, kept: Partial<Job>): void {
  const known = Object.fromEntries(Object.keys(job).map((name) => [name, undefined]));
  Object.assign(job, { ...known, ...newJob(about, job.primary), id: job.id, type: job.type, ...kept });
}

/** What was entered of one kind of employment doesn't hold for another. */
export const changeKind = (job: Job, about: AskingJobs): void => renew(job, about, {});

/** Position, salary, address and whatever else the bank knows of an employment go with its employer. */
export function changeEmployer(job: Job, about: AskingJobs): void {
  const { status, employerName, startDate, endDate, knownOf } = job;
  if (knownOf && employerName !== knownOf) renew(job, about, { status, employerName, startDate, endDate });
}

export const isOther = ({ type }: Job): boolean => type.toUpperCase() === "OTHERS";

/** Whoever works in a way that the list doesn't name may have an employer. Where only his name is asked for, he has none. */
export const mayHaveEmployer = (job: Job, { settings: { details } }: AskingJobs): boolean =>
  job.type.toUpperCase() !== "UN" && (details || !isOther(job));

export const statusesOf = ({ type }: Job, types: readonly JobType[], { settings: { withStatus } }: AskingJobs): readonly Option[] =>
  !withStatus || withStatus.includes(type) ? (types.find(({ code }) => code === type)?.statuses ?? []) : [];

/** The primary employment is one that lasts, if there is any, and comes first. The only one that is left once others are gone lasts, too. */
export function lead(jobs: Job[], { length }: readonly Job[]): void {
  if (jobs.length === 1 && length > 1) jobs[0]!.endDate = "";
  const lasting = jobs.filter(({ endDate }) => !endDate);
  const first = lasting.find(({ primary }) => primary) ?? lasting[0] ?? jobs.find(({ primary }) => primary) ?? jobs[0];
  for (const job of jobs) job.primary = job === first;
  jobs.sort((one, other) => Number(other.primary) - Number(one.primary));
}
