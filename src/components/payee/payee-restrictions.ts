import type { Answer } from "@/framework/base-models/request";
import { baseService, fetchRecord } from "@/framework/base-models/service-base";
import type { SectionedRows } from "@/framework/elements/api/display/row-sections";
import { nls } from "./payee-restrictions.texts";

/** How many payees may be added in a day: of each type, and of all together. */
export interface Counts {
  total: number;
  byType: { payeeType: string; count: number }[];
}

/** The users that it is about. */
export interface Segment {
  enterpriseRole: string;
  segment: string;
}

interface PayeeRestriction extends Counts, Segment {
  effectiveDate: string;
  /** What holds from the next day on. */
  next?: Counts & { effectiveDate: string };
}

const url = "payeeRestrictions/{enterpriseRole}/{segment}";

export const fetchRestriction = async ({ enterpriseRole, segment }: Segment): Promise<PayeeRestriction | null> =>
  (await fetchRecord<PayeeRestriction | undefined, typeof url>("payeeRestriction", { url }, { enterpriseRole, segment })) ?? null;

export const saveRestriction = ({ enterpriseRole, segment }: Segment, counts: Counts): Promise<Answer> =>
  baseService.update({ url, data: JSON.stringify(counts) }, { enterpriseRole, segment });

export const countRows = ({ total, byType }: Counts): SectionedRows => {
  const countOf = (type: string) => byType?.find(({ payeeType }) => payeeType === type)?.count;
  const rows = (texts: Record<string, string>) => Object.entries(texts).map(([type, label]) => ({ label, value: countOf(type) }));
  return [
    { heading: nls.totalpayeecount },
    { label: nls.totalpayeepermittedperday, value: total },
    { heading: nls.accountpayee },
    ...rows(nls.accounts),
    { heading: nls.draftpayee },
    ...rows(nls.drafts),
  ];
};
