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

/** What this journey makes mandatory by itself, for who is new to the bank. The bank is told. */
async function extraFields(section: string, { submissionId, productType, extraFields }: Application, { newApplicant }: Applicant) {
  const isPayday = productType === "PAYDAY";
  if (!(isPayday || extraFields) || !newApplicant) return undefined;
  const all: readonly ExtraFields[] = await baseService.fetchJSON({ url: `origination/extra-fields${isPayday ? "-payday" : ""}` });
  const extra = all.find(({ component }) => component === section);
  if (!extra) return undefined;
  const wanted: Section = { sectionId: extra.component, elementIds: extra.fields };
  const settings = { data: JSON.stringify(wanted), repeatable: true, showMessage: false };
  await baseService.add({ url: "submissions/{submissionId}/forms/sections", ...settings }, { submissionId });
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
