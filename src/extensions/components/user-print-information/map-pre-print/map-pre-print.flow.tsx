/*
 * Lets staff assign a printed password to a user, in one form that is reviewed before it's sent.
 * The upper half searches for users by type and part of the ID, and opening a match fills in the
 * full ID. The lower half takes the password type and reference number, and can ask the bank
 * whether that number is available. `request` reduces the entered values to a `KitMapping`, which
 * the review shows together with freshly read user data and `mapKit` then sends.
 */
import { Alert } from "@mantine/core";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { readForEntry } from "@/base-models/calls/read-for-entry";
import { type Reading, reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { showMessages } from "@/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Results } from "@/framework/elements/api/calls/results";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchUserTypes } from "@/records/roles";
import { fetchUser, fetchUsers, type User, type UserType } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { fetchAssigned, type KitMapping, mapKit, passwordTypes } from "../kits";
import { nls } from "../pre-print.texts";

const { fieldname: labels, messages } = nls;

interface Entered extends KitMapping {
  /** The reference number that was found to be available. */
  free: string;
  /**
   * Serves only to search for users. It isn't part of `KitMapping`, so `request` leaves it out.
   */
  userType: string;
  /** Users of this type whose ID has the entered text in it. */
  users: Reading<readonly User[], [userType: UserType, username: string]>;
}

/**
 * Works on the number that is in the field when the button is pressed. The answer arrives later
 * and is written back into the same `entered` object, from which the button takes its caption.
 */
const checkNumber = (entered: Entered): Promise<void> =>
  readForEntry(
    () => entered.passwordRefNumber,
    fetchAssigned,
    (assigned, number) => {
      if (assigned === "N") {
        // Stores the number itself instead of a flag. If 12345678 was found available and the
        // field is then changed to 12345679, the two differ and the button offers the check again,
        // without anything having to be reset.
        entered.free = number;
        return;
      }
      // Reached for "Y" and also for undefined, which `fetchAssigned` returns if there is no such
      // password. Both empty the field, but the messages differ.
      entered.passwordRefNumber = "";
      showMessages(null, [assigned === "Y" ? messages.refExists : messages.refNoInvalid]);
    },
  );

/**
 * Titles are only decoration here: with the empty list as fallback, `nameOf` shows the code of a
 * title instead of its description.
 */
const fetchTitles = () => unlessFailed(() => enumeration("salutation"), []);

/**
 * Joins just the parts that have a value, so a missing middle name leaves no double space. A title
 * whose code isn't in the list is shown as it is: "MR", "Nila", no middle name and "Kapoor" give
 * "MR Nila Kapoor".
 */
const nameOf = ({ title, firstName, middleName, lastName }: User, titles: readonly Enumerated[] = []) =>
  [titles.find(({ code }) => code === title)?.description ?? title, firstName, middleName, lastName].filter(Boolean).join(" ");

const fetchMatches = (userType: UserType, username: string) => fetchUsers({ userType, username });

/** Assigns a printed password to a user. */
export default flow({
  transactionName: nls.pageTitle.map,
  initialValues: (): Entered => ({
    userId: "",
    passwordRefNumber: "",
    passwordType: "",
    free: "",
    userType: "",
    users: reading(fetchMatches),
  }),
  lists: { types: fetchUserTypes, titles: fetchTitles },
  // `types` and `titles` are readings here, so their values may still be missing while the form is
  // shown, which is why `nameOf` has a default for the titles.
  fields: (mapping, _, { types, titles }) => (
    <>
      <Alert>{messages.activeUser}</Alert>
      <FormSection>
        <SelectField label={labels.userType} required={messages.userTypeMandatory} options={types} {...field(mapping, "userType")} />
        <TextField
          label={labels.userId}
          required={messages.enterUserID}
          autoCapitalize="none"
          spellCheck={false}
          {...field(mapping, "userId")}
        />
        <CallButton
          variant="default"
          disabled={!mapping.userType || !mapping.userId}
          onClick={() => mapping.users.read(mapping.userType as UserType, mapping.userId.trim())}
        >
          {generic.common.search}
        </CallButton>
      </FormSection>
      <Results reading={mapping.users} by={() => [mapping.userType, mapping.userId]}>
        <Table
          label={nls.pageTitle.map}
          rows={mapping.users}
          onOpen={({ username }) => {
            // Replaces the text that was searched for by the complete ID, for example "reta" by
            // "retail". Without this, the fragment would be sent as the user ID.
            mapping.userId = username;
            // Closes the list of matches, as the choice has been made.
            mapping.users.clear();
          }}
          columns={[
            { key: "username", label: labels.userId },
            { key: "name", label: labels.name, value: (user) => nameOf(user, titles.value) },
            { key: "partyId", label: labels.customerId },
            { key: "emailId", label: labels.mail },
          ]}
        />
      </Results>
      <FormSection>
        <SelectField label={labels.passwordType} required options={passwordTypes} {...field(mapping, "passwordType")} />
        <TextField label={labels.passrefnum} required inputMode="numeric" {...field(mapping, "passwordRefNumber")} />
        <CallButton variant="default" disabled={!mapping.passwordRefNumber} onClick={() => checkNumber(mapping)}>
          {mapping.free && mapping.free === mapping.passwordRefNumber ? nls.buttons.available : nls.buttons.checkAvailability}
        </CallButton>
      </FormSection>
    </>
  ),
  // Picks the fields one by one, so that the search results, `free` and the user type stay out of
  // the request. The ID is trimmed because it can be typed by hand without choosing a match. A
  // check of availability isn't a condition for sending.
  request: ({ userId, passwordRefNumber, passwordType }): KitMapping => ({ userId: userId.trim(), passwordRefNumber, passwordType }),
  // Reads the user by ID instead of taking the row from the search, since the ID may have been
  // typed without any search.
  reviewData: async ({ userId }) => ({ user: await fetchUser(userId) }),
  banner: messages.validity,
  // Unlike in `fields`, `titles` is the plain list here. The user's details stay blank if no user
  // was read, while the ID itself is still shown.
  rows: ({ userId, passwordType, passwordRefNumber }, { user, titles }) => [
    { label: labels.userId, value: userId },
    { label: labels.name, value: user && nameOf(user, titles) },
    { label: labels.customerId, value: user?.partyId?.displayValue },
    { label: labels.mail, value: user?.emailId },
    { label: labels.passwordType, value: passwordType, options: passwordTypes },
    { label: labels.passrefnum, value: passwordRefNumber },
  ],
  buttons: { review: nls.buttons.map },
  send: mapKit,
  messages: { AUTO_AUTH: messages.mapped, FINAL_LEVEL_APPROVED: messages.mapped, MID_LEVEL_APPROVED: messages.awaiting },
});
