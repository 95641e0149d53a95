/*
 * Locks a user, with a reason if one is given. The user is fetched anew before the form is shown,
 * so the details are current. The request carries just the ID and the reason, and therefore
 * reviewData fetches the user again for the rows.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchUser, type User } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { aboutUser } from "../about-user";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

interface Locked {
  userId: string;
  lockReason: string;
}

/**
 * Shared by the call and the form's endpoint, so both refer to the same address.
 */
const lockOf = { url: "users/{userId}/lock" } as const;

/**
 * The ID goes into the address, and only the reason into the body.
 */
const lockUser = ({ userId, lockReason }: Locked): Promise<Answer> => baseService.add({ ...lockOf, body: { lockReason } }, { userId });

/** Locks a user. */
export default flow({
  heading: texts.userStatus,
  transactionName: texts.lockStatus,
  reviewHeading: texts.reviewUserStatus,
  buttons: { review: generic.common.submit },
  banner: nls.info.lockStatusReviewHeaderMsg,
  read:
    ({ user }) =>
    async () => ({ user: await fetchUser(user.username) }),
  initialValues: ({ user }: { user: User }) => ({ user, lockReason: "" }),
  endpoint: ({ user }) => [lockOf, { userId: user.username }],
  fields: (status) => (
    <>
      <FormSection>
        <Rows rows={[...aboutUser(status.user), { label: texts.lockStatus, value: texts.lock, before: { value: texts.unlock } }]} />
      </FormSection>
      <FormSection>
        <TextField label={texts.reason} maxLength={80} validator="COMMENTS" {...field(status, "lockReason")} />
      </FormSection>
    </>
  ),
  request: ({ user, lockReason }): Locked => ({ userId: user.username, lockReason }),
  reviewData: async ({ userId }) => ({ user: await fetchUser(userId) }),
  empty: { lockReason: "" },
  /** Undefined instead of empty, as a user who isn't locked has no reason. */
  before: ({ userId }) => ({ userId, lockReason: undefined }),
  // Used for the request and for the state before it, which differ in the reason. An empty reason
  // still means Locked, and only undefined means Unlocked, so a test for emptiness would be wrong
  // here.
  rows: ({ lockReason }, { user }) => [
    ...aboutUser(user),
    { label: texts.lockStatus, value: lockReason === undefined ? texts.unlock : texts.lock },
    { label: texts.reason, value: lockReason },
  ],
  send: lockUser,
});
