import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchMapping, updateMapping } from "../model";
import { reportName } from "../report-generation/report-generation.flow";
import { nls } from "../reports.texts";

const { mapping: labels } = nls;

interface Mapping {
  userId: string;
  fullName: string;
  /** All that the user could have, and what is chosen of it. */
  offered: string[];
  codes: string[];
}

/** Which reports a user may ask for. */
export default maintenance({
  headings: { VIEW: labels.header, EDIT: labels.header },
  read:
    ({ userId, fullName }: Pick<Mapping, "userId" | "fullName">) =>
    async (): Promise<Mapping> => {
      const reports = await fetchMapping(userId);
      return {
        userId,
        fullName,
        offered: reports.map(({ code }) => code),
        codes: reports.filter(({ mapped }) => mapped).map(({ code }) => code),
      };
    },
  isNew: () => false,
  banner: labels.banner,
  /** The bank keeps the user's name in the address and the reports alone. */
  kept: (stored) => {
    const { userName, reports } = stored as unknown as { userName: string; reports: { code: string }[] };
    return { userId: userName, fullName: "", offered: [], codes: reports.map(({ code }) => code) };
  },
  rows: ({ userId, fullName, codes }) => [
    { label: labels.fullName, value: fullName },
    { label: labels.userName, value: userId },
    { label: labels.reports, value: codes.length ? codes.map((code) => `${code} ${reportName(code)}`) : labels.none },
  ],
  fields: (mapping) => (
    <FormSection heading={labels.details}>
      {mapping.offered.length ? (
        <ChecksField
          label={labels.reports}
          required={labels.select}
          options={mapping.offered.map((code) => ({ value: code, label: `${code} ${reportName(code)}` }))}
          {...field(mapping, "codes")}
        />
      ) : (
        labels.none
      )}
    </FormSection>
  ),
  send: ({ userId, codes }) => updateMapping(userId, codes),
  confirmation: { transactionName: labels.transaction, successMessage: labels.saved },
});
