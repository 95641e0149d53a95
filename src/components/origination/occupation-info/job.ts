import type { ComponentType } from "react";
import type { EnteredAmount } from "@/base-models/values";
import type { Option } from "@/framework/elements/api/display/options";
import type { DateFieldProps } from "@/framework/elements/api/fields/date-field";
import { type AddressEntry, emptyAddress } from "@/framework/elements/api/places/address-input";
import type { StepContext } from "../step";

export interface OccupationSettings {
  /** Types of employment whose status is asked for. Null for all types for which the bank has statuses. */
  withStatus: readonly string[] | null;
  /** True if the bank has a list of employers. */
  listed: boolean;
  /** True if position, salary and the employer's address are asked for. */
  details: boolean;
  /** The text that is sent as employer if there is none. */
  noEmployer: string;
  /** True if the last three years have to be covered. */
  allYears: boolean;
  /** The field for the start date. */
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
  /** True for the main employment, which is the first in the list. */
  primary: boolean;
  /** The employer's name, as stored at the bank. */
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

/**
 * Clears an employment, except for its ID, its type, `primary` and the members in `kept`. This includes members that only the bank knows.
 */
function renew(job: Job, about: AskingJobs, kept: Partial<Job>): void {
  const known = Object.fromEntries(Object.keys(job).map((name) => [name, undefined]));
  Object.assign(job, { ...known, ...newJob(about, job.primary), id: job.id, type: job.type, ...kept });
}

/** Clears the entries, as another type of employment was chosen. */
export const changeKind = (job: Job, about: AskingJobs): void => renew(job, about, {});

/**
 * If the employer isn't the stored one any more, clears the position, salary, address and everything else that the bank knows about the
 * employment.
 */
export function changeEmployer(job: Job, about: AskingJobs): void {
  const { status, employerName, startDate, endDate, knownOf } = job;
  if (knownOf && employerName !== knownOf) renew(job, about, { status, employerName, startDate, endDate });
}

export const isOther = ({ type }: Job): boolean => type.toUpperCase() === "OTHERS";

/** True if the employment may have an employer. Markets that ask only for the employer's name don't do so for the type "Others". */
export const mayHaveEmployer = (job: Job, { settings: { details } }: AskingJobs): boolean =>
  job.type.toUpperCase() !== "UN" && (details || !isOther(job));

export const statusesOf = ({ type }: Job, types: readonly JobType[], { settings: { withStatus } }: AskingJobs): readonly Option[] =>
  !withStatus || withStatus.includes(type) ? (types.find(({ code }) => code === type)?.statuses ?? []) : [];

/**
 * Makes a present employment the primary one, if there is any, and moves it to the start. If only one is left after others were deleted,
 * its end date is removed.
 */
export function lead(jobs: Job[], { length }: readonly Job[]): void {
  if (jobs.length === 1 && length > 1) jobs[0]!.endDate = "";
  const lasting = jobs.filter(({ endDate }) => !endDate);
  const first = lasting.find(({ primary }) => primary) ?? lasting[0] ?? jobs.find(({ primary }) => primary) ?? jobs[0];
  for (const job of jobs) job.primary = job === first;
  jobs.sort((one, other) => Number(other.primary) - Number(one.primary));
}
