import { FailedCall } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import type { Applicant, Application } from "./application";

/** A section's fields that must be filled in, by their names. */
interface Section {
  sectionId: string;
  elementIds: readonly string[];
}

interface ExtraFields {
  component: string;
  fields: readonly string[];
}

/** What the bank is being told at present: several applicants open a section at once, which is the same for all. */
const underWay = new Map<string, Promise<unknown>>();

function tell(submissionId: string, section: Section): Promise<unknown> {
  const key = `${submissionId} ${section.sectionId}`;
  const settings = { data: JSON.stringify(section), repeatable: true, showMessage: false };
  const call =
    underWay.get(key) ??
    baseService
      .add({ url: "submissions/{submissionId}/forms/sections", ...settings }, { submissionId })
      .finally(() => underWay.delete(key));
  underWay.set(key, call);
  return call;
}

/** What this journey makes mandatory by itself, for who is new to the bank. The bank is told. */
async function extraFields(section: string, { submissionId, productType, extraFields }: Application, { newApplicant }: Applicant) {
  const isPayday = productType === "PAYDAY";
  if (!(isPayday || extraFields) || !newApplicant) return undefined;
  const all: readonly ExtraFields[] = await baseService.fetchJSON({ url: `origination/extra-fields${isPayday ? "-payday" : ""}` });
  const extra = all.find(({ component }) => component === section);
  if (!extra) return undefined;
  const wanted: Section = { sectionId: extra.component, elementIds: extra.fields };
  await tell(submissionId, wanted);
  return wanted.elementIds;
}

/** The fields of a section that have to be filled in beside those that always have. Nobody is held up where the bank can't say. */
export async function fetchMandatoryFields(section: string, application: Application, applicant: Applicant): Promise<readonly string[]> {
  if (application.plain) return [];
  try {
    const extra = await extraFields(section, application, applicant);
    if (extra) return extra;
    const { elementIds = [] }: Partial<Section> = await baseService.fetch(
      { url: "submissions/{submissionId}/forms/sections/{sectionId}", showMessage: false, selfLoader: true },
      { submissionId: application.submissionId, sectionId: section },
    );
    return elementIds;
  } catch (failed) {
    if (failed instanceof FailedCall) return [];
    throw failed;
  }
}
