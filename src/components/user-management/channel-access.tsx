/*
 * Lets staff withdraw or restore a user's access, and shows the matching reviews. One form serves
 * both directions: `deleteStatus` picks the endpoint, the fields and the shape of the request. A
 * request without `deleteReason` counts as a grant and is handed to the separate grant review,
 * while a withdrawal stays in the flow's own review. Both reviews begin with the rows from
 * `aboutUser`.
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
import { aboutUser } from "./about-user";
import { userDecision } from "./user-decision";
import { nls } from "./user-search-list.texts";

interface Revoked {
  userId: string;
  deleteReason?: string;
}

const revocationOf = { url: "users/{userId}/revoke" } as const;
const grantOf = { url: "users/{userId}/grant" } as const;

/**
 * An empty reason is left out, so a withdrawal without one posts {} as its body.
 */
const revokeUser = ({ userId, deleteReason }: Revoked): Promise<Answer> =>
  baseService.add({ ...revocationOf, body: deleteReason ? { deleteReason } : {} }, { userId });

/**
 * Creates the flow that withdraws a user's access to online banking or restores it. The bank's variant has texts of its own and asks for no
 * reason.
 */
export const channelAccess = (texts: typeof nls.header, asksReason: boolean) =>
  flow({
    heading: texts.userChannelAccess,
    transactionName: texts.userChannelAccess,
    reviewHeading: texts.reviewChannelAccess,
    banner: nls.info.channelAccessReviewHeaderMsg,
    buttons: { review: generic.common.submit },
    // Reads the user again by username; `deleteStatus` isn't in this result and has to come from
    // whoever opens the flow.
    read:
      ({ user }) =>
      async () => ({ user: await fetchUser(user.username) }),
    initialValues: ({ user, deleteStatus }: { user: User; deleteStatus: boolean }) => ({ user, deleteStatus, deleteReason: "" }),
    endpoint: ({ user, deleteStatus }) => [deleteStatus ? revocationOf : grantOf, { userId: user.username }],
    fields: (access) => (
      <>
        <FormSection>
          <Rows rows={[...aboutUser(access.user), actionRow(texts, access.deleteStatus)]} />
        </FormSection>
        {access.deleteStatus && asksReason && (
          <FormSection>
            <TextField label={texts.reason} maxLength={80} validator="COMMENTS" {...field(access, "deleteReason")} />
          </FormSection>
        )}
      </>
    ),
    // A withdrawal carries its reason even if that is "", whereas a grant has no such member. For
    // "asha" the results are { userId: "asha", deleteReason: "" } and { userId: "asha" }.
    request: ({ user: { username: userId }, deleteStatus, deleteReason }): Revoked => ({ userId, ...(deleteStatus && { deleteReason }) }),
    // The comparison has to be with undefined: a withdrawal without a reason holds "", and a test
    // for truth would send it to the grant review.
    review: ({ deleteReason }) => (deleteReason === undefined ? "review-user-grant" : undefined),
    reviewData: async ({ userId }) => ({ user: await fetchUser(userId) }),
    // The fixed `true` is right because grants, which have no reason, go to the other review.
    rows: ({ deleteReason }, { user }) => [...aboutUser(user), actionRow(texts, true), { label: texts.reason, value: deleteReason }],
    send: revokeUser,
  });

const actionRow = (texts: typeof nls.header, deleteStatus: boolean) => ({
  label: texts.userChannelAccess,
  value: deleteStatus ? texts.revoked : texts.granted,
});

const grantUser = (userId: string): Promise<Answer> => baseService.add(grantOf, { userId });

/** Creates the review for restoring a user's access to online banking. */
export const channelGrant = (texts: typeof nls.header) =>
  userDecision({
    transactionName: texts.userChannelAccess,
    heading: texts.reviewChannelAccess,
    banner: nls.info.channelAccessReviewHeaderMsg,
    userIdOf: ({ userId }: { userId: string }) => userId,
    rows: () => [{ label: texts.userChannelAccess, value: texts.granted }],
    send: grantUser,
  });
