import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Applicant } from "@/records/applications";
import type { Application } from "./application";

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
  const settings = { body: section, repeatable: true, showMessage: false };
  const call =
    underWay.get(key) ??
    baseService
      .add({ url: "submissions/{submissionId}/forms/sections", ...settings }, { submissionId })
      .finally(() => underWay.delete(key));
  underWay.set(key, call);
  return call;
}

/** What this journey makes mandatory by itself. */
async function fetchExtraFields(section: string, { productType, extraFields }: Application): Promise<readonly string[]> {
  const isPayday = productType === "PAYDAY";
  if (!(isPayday || extraFields)) return [];
  const all: readonly ExtraFields[] = await baseService.fetchJSON({ url: `origination/extra-fields${isPayday ? "-payday" : ""}` });
  return all.find(({ component }) => component === section)?.fields ?? [];
}

/**
 * The fields of a section that have to be filled in beside those that always have. The journey's own are asked of whoever is new to the bank. It
 * is told of them, and then names them for everybody who applies. Nobody is held up where the bank can't say.
 */
export async function fetchMandatoryFields(
  sectionId: string,
  application: Application,
  { newApplicant }: Applicant,
): Promise<readonly string[]> {
  if (application.plain) return [];
  const { submissionId } = application;
  return unlessFailed(async () => {
    const extra = await fetchExtraFields(sectionId, application);
    if (extra.length && newApplicant) {
      await tell(submissionId, { sectionId, elementIds: extra });
      return extra;
    }
    const needed: string[] = await fetchList(
      "elementIds",
      { url: "submissions/{submissionId}/forms/sections/{sectionId}", showMessage: false, selfLoader: true },
      { submissionId, sectionId },
    );
    return needed.filter((id) => !extra.includes(id));
  }, []);
}
