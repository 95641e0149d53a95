import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { User } from "@/records/users";
import { aboutUser } from "../about-user";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

const lockStatus = (userId: string, lockReason: string): Promise<Answer> =>
  baseService.add({ url: "users/{userId}/lock", data: JSON.stringify({ lockReason }) }, { userId });

const unlockStatus = (userId: string): Promise<Answer> => baseService.add({ url: "users/{userId}/unlock" }, { userId });

/** Locks a user out or, from the review on, lets one in again: that takes no entries. */
export default flow({
  heading: texts.userStatus,
  transactionName: texts.lockStatus,
  banner: nls.info.lockStatusReviewHeaderMsg,
  start: ({ user }: { user: User }) => ({ user, lockReason: "" }),
  fields: (status) => (
    <>
      <FormSection>
        <Rows rows={[...aboutUser(status.user), statusRow(status.user)]} />
      </FormSection>
      <FormSection>
        <TextField label={texts.reason} required maxLength={80} validator="COMMENTS" {...field(status, "lockReason")} />
      </FormSection>
    </>
  ),
  request: ({ user, lockReason }): User => ({ ...user, lockStatus: "LOCK", lockReason }),
  before: (user): User => ({ ...user, lockStatus: user.lockStatus === "LOCK" ? "UNLOCK" : "LOCK" }),
  rows: (user) => [...aboutUser(user), statusRow(user), { label: texts.reason, value: user.lockReason }],
  send: ({ username, lockStatus: wanted, lockReason = "" }) =>
    wanted === "LOCK" ? lockStatus(username, lockReason) : unlockStatus(username),
});

const statusRow = ({ lockStatus: status }: User) => ({ label: texts.lockStatus, value: status === "LOCK" ? texts.lock : texts.unlock });
