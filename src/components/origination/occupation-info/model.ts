/*
 * Reads, saves and deletes an applicant's employments, and converts them between the bank's
 * records and the `Job` that the form edits. `jobOf` and `recordOf` are counterparts: one fills
 * gaps with defaults, the other leaves out details that are empty. Members that only the bank
 * knows pass through both and are sent back. `saveJobs` also writes new IDs into the jobs, which
 * `deleteJob` needs later. After a save or deletion, the employments held at the applicant are
 * dropped.
 */
import { runInAction } from "mobx";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { askUser } from "@/base-models/questions";
import { FailedCall } from "@/base-models/request";
import { fetchList } from "@/base-models/service-base";
import type { AddressEntry } from "@/framework/elements/api/places/address-input";
import { nls as generic } from "@/resources/nls/generic";
import { nls as origination } from "@/resources/nls/origination-generic";
import { deleteEmployment, fetchEmployments, saveEmployments, validateEmployments } from "../employments";
import { hasFinances } from "../finance";
import { type AskingJobs, changeEmployer, type Job, type JobType, mayHaveEmployer, newJob } from "./job";
import { nls } from "./texts";

/** An employment, as stored at the bank. Some markets have further members. */
interface JobRecord extends Partial<Omit<Job, "id" | "employerAddress" | "knownOf">> {
  id: string;
  type: string;
  employerAddress?: Partial<Omit<AddressEntry, "zipCode">> & { postalCode?: string };
}

interface JobTypeRecord extends Omit<JobType, "statuses"> {
  statuses?: { representation: string; name: string }[];
}

export async function fetchJobTypes(): Promise<JobType[]> {
  const employmentTypes: JobTypeRecord[] = await fetchList("employmentTypes", { url: "employmentTypes", optional: 404 });
  return employmentTypes.map(({ statuses = [], ...type }) => ({
    ...type,
    statuses: statuses.map(({ representation: code, name: description }) => ({ code, description })),
  }));
}

function jobOf({ employerAddress, ...held }: JobRecord, about: AskingJobs): Job {
  const job = newJob(about);
  // The text that stands for no employer is hidden from the user. `recordOf` puts it back if the
  // employment can't have an employer.
  const record = held.employerName === about.settings.noEmployer ? { ...held, employerName: "" } : held;
  const { postalCode = "", ...address } = employerAddress ?? {};
  return {
    ...job,
    ...record,
    employerAddress: { ...job.employerAddress, ...address, zipCode: postalCode },
    knownOf: record.employerName ?? "",
  };
}

function recordOf(job: Job, about: AskingJobs) {
  const { employerAddress, grossAnnualSalary, endDate, knownOf: _, ...record } = job;
  const { zipCode: postalCode, ...address } = employerAddress;
  return {
    ...record,
    type: record.type || undefined,
    ...(!mayHaveEmployer(job, about) && { employerName: about.settings.noEmployer }),
    ...(address.line1 && { employerAddress: { ...address, postalCode } }),
    ...(grossAnnualSalary.amount != null && { grossAnnualSalary }),
    endDate: endDate || undefined,
    profileStatus: endDate ? ("PREVIOUS" as const) : ("CURRENT" as const),
  };
}

export async function fetchJobs(about: AskingJobs): Promise<{ jobs: Job[]; enough: boolean } | undefined> {
  const records = await fetchEmployments<JobRecord>(about);
  if (!records.length) return undefined;
  // A failed validation counts as a list that isn't complete, and shows no message.
  const enough =
    !about.settings.allYears || (await unlessFailed(() => validateEmployments(about, { showMessage: false }).then(() => true), false));
  return { jobs: records.map((record) => jobOf(record, about)), enough };
}

/** Saves the whole list of employments, then checks whether the bank needs to know more. */
export async function saveJobs(jobs: readonly Job[], about: AskingJobs): Promise<void> {
  // If the details aren't asked for, the user couldn't correct those of a previous employer, so they are cleared.
  runInAction(() => {
    for (const job of about.settings.details ? [] : jobs) changeEmployer(job, about);
  });
  const ids = new Set(jobs.map(({ id }) => id));
  const profiles = await saveEmployments(
    about,
    jobs.map((job) => recordOf(job, about)),
  );
  // New jobs have no ID yet, so the profiles with unknown IDs are theirs.
  const added = profiles.filter(({ id }) => !ids.has(id));
  for (const job of jobs.filter(({ id }) => !id)) {
    // Matches by `primary` and takes each profile out, so no ID is given twice. Two new jobs that
    // aren't primary get their IDs in the order in which the profiles were returned.
    const at = added.findIndex(({ primary }) => !!primary === job.primary);
    job.id = added.splice(at, 1)[0]?.id;
  }
  // Comes before the validation, which may throw although the jobs have been saved.
  about.applicant.employments = undefined;
  if (about.settings.allYears) await validateEmployments(about);
}

/** Deletes an employment. This also deletes the financial details that belong to it, so the user has to confirm if there may be any. */
export async function deleteJob({ id }: Job, about: AskingJobs): Promise<void> {
  // An employment without an ID hasn't been stored, so there is nothing to delete at the bank.
  if (!id) return;
  // If the finances can't be read, they are assumed to exist, so the user is asked.
  const mayGo =
    !(await unlessFailed(() => hasFinances(about, id), true)) ||
    (await askUser(origination.common.warning, nls.withFinances, { final: true, yes: generic.common.delete }));
  // Throws, so that the caller doesn't go on as if the employment were deleted.
  if (!mayGo) throw new FailedCall(0, undefined, undefined, "abort");
  await deleteEmployment(about, id);
  about.onPartSaved?.();
  about.applicant.employments = undefined;
}
