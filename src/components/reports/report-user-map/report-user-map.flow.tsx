import { NothingToSend } from "@/framework/elements/api/calls/loaded";
import { unlessFailed } from "@/framework/elements/api/calls/unless-failed";
import { ChecksField } from "@/framework/elements/api/fields/checks-field";
import { field } from "@/framework/elements/api/fields/field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchUser } from "@/records/users";
import { nls as cancelQuestions } from "@/resources/nls/cancel-questions";
import { fetchMapping, oneMapping, type SentMapping, updateMapping } from "../model";
import { reportName } from "../report-generation/report-generation.flow";
import { nls } from "../reports.texts";

const { mapping: labels } = nls;

interface Mapping {
  userId: string;
  /** All that the user could have, and what is chosen of it. */
  offered: string[];
  codes: string[];
}

async function readMapping(userId: string): Promise<Mapping> {
  const reports = await fetchMapping(userId);
  return { userId, offered: reports.map(({ code }) => code), codes: reports.filter(({ mapped }) => mapped).map(({ code }) => code) };
}

/** Which reports a user may ask for. */
export default maintenance({
  cancelQuestion: cancelQuestions.maintenance,
  headings: { VIEW: labels.header, EDIT: labels.header },
  read:
    ({ userId }: { userId: string }) =>
    () =>
      readMapping(userId),
  before: ({ userName }) => readMapping(userName),
  at: ({ userId: userName }) => [oneMapping, { userName }],
  isNew: () => false,
  banner: labels.banner,
  request: ({ userId, codes }): SentMapping => ({ userName: userId, reports: codes.map((code) => ({ code })) }),
  names: async ({ userName }) => ({ user: await unlessFailed(() => fetchUser(userName)) }),
  rows: ({ userName, reports }, { user }) => [
    { label: labels.fullName, value: user && `${user.firstName} ${user.lastName}` },
    { label: labels.userName, value: userName },
    { label: labels.reports, value: reports?.length ? reports.map(({ code }) => `${code} ${reportName(code)}`) : labels.none },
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
        <>
          {labels.none}
          <NothingToSend />
        </>
      )}
    </FormSection>
  ),
  send: updateMapping,
  confirmation: { transactionName: labels.transaction, successMessage: labels.saved },
});
