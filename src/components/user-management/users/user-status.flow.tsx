import type { Answer } from "@/framework/base-models/request";
import { baseService } from "@/framework/base-models/service-base";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { aboutUser } from "../about-user";
import type { User } from "../model";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

const lockStatus = (userId: string, lockReason: string): Promise<Answer> =>
  baseService.add({ url: "users/{userId}/lock", data: JSON.stringify({ lockReason }) }, { userId });

const unlockStatus = (userId: string): Promise<Answer> => baseService.add({ url: "users/{userId}/unlock" }, { userId });

/** Locks a user out, or lets one in again. */
export default flow({
  heading: texts.userStatus,
  transactionName: texts.lockStatus,
  banner: nls.info.lockStatusReviewHeaderMsg,
  start: ({ user, lockStatus: wanted }: { user: User; lockStatus: User["lockStatus"] }) => ({ user, lockStatus: wanted, lockReason: "" }),
  fields: (status) => (
    <>
      <FormSection>
        <Rows rows={[...aboutUser(status.user), statusRow(status.lockStatus), lockedFor(status.user)]} />
      </FormSection>
      {status.lockStatus === "LOCK" && (
        <FormSection>
          <TextField label={texts.reason} required maxLength={80} validator="COMMENTS" {...field(status, "lockReason")} />
        </FormSection>
      )}
    </>
  ),
  request: ({ user, lockStatus: wanted, lockReason }): User => ({ ...user, lockStatus: wanted, lockReason }),
  rows: (user) => [...aboutUser(user), statusRow(user.lockStatus), { label: texts.reason, value: user.lockReason }],
  send: ({ username, lockStatus: wanted, lockReason = "" }) =>
    wanted === "LOCK" ? lockStatus(username, lockReason) : unlockStatus(username),
});

const statusRow = (status: User["lockStatus"]) => ({ label: texts.lockStatus, value: status === "LOCK" ? texts.lock : texts.unlock });

/** Why the bank itself has locked a user out, for whoever is to undo it. */
const lockedFor = ({ lockType, lockReason }: User) => lockType === "AUTOMATIC" && { label: texts.reason, value: lockReason };
