import { aboutUser } from "@/components/user-management/about-user";
import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { User } from "@/records/users";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

interface Status {
  lockFlag: boolean;
}

const readUserCredential = (userId: string): Promise<Status> =>
  baseService.fetch({ url: "credentials/searchUser", query: { userId }, version: "cz/v1" });

const txnPasswordStatus = ({ username, firstName, lastName, mobileNumber, emailId, partyId, lockFlag }: User & Status): Promise<Answer> =>
  baseService.update({
    url: "credentials/lockUnlockTxnPin",
    query: {
      userId: username,
      status: lockFlag ? "Y" : "N",
      firstName,
      lastName: lastName ?? "",
      mobileNo: mobileNumber ?? "",
      email: emailId ?? "",
      partyId: partyId.displayValue,
    },
    version: "cz/v1",
  });

const states = optionsOf({ Y: texts.lock, N: texts.unlock });

/** Locks a user's transaction password, or unlocks it. */
export default flow({
  heading: texts.txnPasswordAccess,
  transactionName: texts.txnPasswordAccess,
  start: ({ user }: { user: User }) => ({ user, status: "" }),
  async opened(access) {
    if (access.status) return;
    const { lockFlag } = await readUserCredential(access.user.username);
    access.status ||= lockFlag ? "Y" : "N"; // unless it was chosen meanwhile
  },
  fields: (access) => (
    <FormSection>
      <Rows rows={aboutUser(access.user)} />
      <RadioField label={texts.txnPasswordAccess} required options={states} {...field(access, "status")} />
    </FormSection>
  ),
  request: ({ user, status }) => ({ ...user, lockFlag: status === "Y" }),
  rows: (user) => [...aboutUser(user), { label: texts.txnPasswordAccess, value: user.lockFlag ? texts.lock : texts.unlock }],
  send: txnPasswordStatus,
});
