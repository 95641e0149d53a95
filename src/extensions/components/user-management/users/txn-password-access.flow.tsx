/*
 * Locks or unlocks a user's transaction password. On opening, the lock flag is read and kept as
 * present, and the field refuses a choice that equals it. The request carries the new status with
 * the user's details, all sent as query parameters. For the review, the status is read again, so
 * that the old and the new value can be compared.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { aboutUser } from "@/components/user-management/about-user";
import { optionsOf } from "@/framework/elements/api/display/options";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchUser, type User } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { readUserCredential } from "../credential";
import { nls } from "../user-search-list.texts";

const { header: texts } = nls;

/** The query that is sent to the bank. */
interface Wanted extends Record<"firstName" | "lastName" | "mobileNo" | "email" | "partyId", string> {
  userId: string;
  status: keyof typeof statuses;
}

/**
 * Shared by the sending call and the endpoint, so both name the same address and version.
 */
const passwordLock = { url: "credentials/lockUnlockTxnPin", version: "cz/v1" } as const;

const setPasswordLock = (wanted: Wanted): Promise<Answer> => baseService.update({ ...passwordLock, query: { ...wanted } });

/**
 * The keys are the values the bank receives: Y stands for locked, N for unlocked. A lockFlag of
 * true becomes Y in statusOf.
 */
const statuses = { Y: texts.lock, N: texts.unlock };
const statusOf = ({ lockFlag }: { lockFlag: boolean }) => (lockFlag ? "Y" : "N");

/** Locks a user's transaction password, or unlocks it. */
export default flow({
  heading: texts.txnPasswordAccess,
  transactionName: texts.txnPasswordAccess,
  buttons: { review: generic.common.submit },
  // The user passed in may come from a list read earlier, so only the username is taken from it.
  // The request's other details come from this fresh record.
  read:
    ({ user }) =>
    async () => ({ user: await fetchUser(user.username) }),
  initialValues: ({ user }: { user: User }) => ({ user, status: "" as Wanted["status"], present: "" as Wanted["status"] }),
  async opened(access) {
    // With lockFlag false, present becomes N and so does a status that is still empty. Submitting
    // unchanged is then refused until Y is picked.
    access.present = statusOf(await readUserCredential(access.user.username));
    access.status ||= access.present; // keeps a choice that the user has already made
  },
  endpoint: ({ user }) => [{ ...passwordLock, query: { userId: user.username } }],
  fields: (access) => (
    <FormSection>
      <Rows rows={aboutUser(access.user)} />
      <RadioField
        label={texts.txnPasswordAccess}
        required
        options={optionsOf(statuses)}
        rule={(status) => status === access.present && texts.isSo}
        {...field(access, "status")}
      />
    </FormSection>
  ),
  // Wanted needs a text for each detail, so missing ones become empty. The order of the keys shows
  // in the query, which the test compares as one text.
  request: ({ user: { username, firstName, lastName, mobileNumber, emailId, partyId }, status }): Wanted => ({
    userId: username,
    status,
    firstName,
    lastName: lastName ?? "",
    mobileNo: mobileNumber ?? "",
    email: emailId ?? "",
    partyId: partyId?.displayValue ?? "",
  }),
  // Right after the form the user is already at hand. An approver opens the request without
  // entered values, so the record is fetched by its ID.
  reviewData: async ({ userId }, entered) => ({ user: entered?.user ?? (await fetchUser(userId)) }),
  // Keeps all details and replaces just the status with the one read now, which gives the review
  // its earlier value.
  before: async (wanted): Promise<Wanted> => ({ ...wanted, status: statusOf(await readUserCredential(wanted.userId)) }),
  rows: ({ status }, { user }) => [...aboutUser(user), { label: texts.txnPasswordAccess, value: statuses[status] }],
  send: setPasswordLock,
  confirmation: { transactionName: texts.userChannelAccess },
});
