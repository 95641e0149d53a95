import { unlessFailed } from "@/base-models/calls/unless-failed";
import { baseService, fetchList } from "@/base-models/service-base";
import type { Applicant } from "@/records/applications";
import type { Application } from "./application";

/** The mandatory fields of a section, by name. */
interface Section {
  sectionId: string;
  elementIds: readonly string[];
}

interface ExtraFields {
  component: string;
  fields: readonly string[];
}

/**
 * Pending requests, by application and section. Several applicants open a section at the same time, but its fields only have to be sent
 * once.
 */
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

/** Reads which fields of a section the app itself makes mandatory. */
async function fetchExtraFields(section: string, { productType, settings }: Application): Promise<readonly string[]> {
  const isPayday = productType === "PAYDAY";
  if (!(isPayday || settings.extraFields)) return [];
  const all: readonly ExtraFields[] = await baseService.fetchJSON({ url: `origination/extra-fields${isPayday ? "-payday" : ""}` });
  return all.find(({ component }) => component === section)?.fields ?? [];
}

/**
 * Lists the fields of a section that are mandatory in addition to the usual ones. The app may have some of its own, which only people who
 * are new to the bank have to fill in. It sends these to the bank, which then returns them for all applicants. If the list can't be read,
 * no fields are added.
 */
export async function fetchMandatoryFields(
  sectionId: string,
  application: Application,
  { newApplicant }: Applicant,
): Promise<readonly string[]> {
  if (application.settings.plain) return [];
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
