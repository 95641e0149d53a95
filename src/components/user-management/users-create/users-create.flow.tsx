/*
 * Builds the form with which an administrator creates a user. The initial values combine an empty
 * user form with the types on offer and, for a company's administrator, the company itself. Once
 * the form is opened, it selects a type where it can, and the type decides which fields follow.
 * The request that userRecord makes of the form is what is sent, and namesOf adds the names for
 * displaying it.
 */
import { type Reading, reading } from "@/base-models/calls/reading";
import type { Answer } from "@/base-models/request";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchParty } from "@/records/parties";
import { fetchKeptUserTypes, type RoleChoice } from "@/records/roles";
import type { SentUser, UserProfile, UserType } from "@/records/users";
import { nls as generic } from "@/resources/nls/generic";
import { createUser } from "../model";
import { UserFields } from "../user-fields";
import { chooseType, newUserForm, type UserForm, userRecord } from "../user-form";
import { nls } from "../user-management.texts";
import { nls as headers } from "../user-management-headers.texts";
import { namesOf, type UserNames, userRows } from "../user-rows";

interface NewUser extends UserForm {
  administrator: UserProfile;
  /** True for a company's administrator, who can create users of that company only. */
  ofCompany: boolean;
  lookedFor?: UserType | "";
  types: Reading<readonly RoleChoice<UserType>[]>;
}

interface Params {
  administrator: UserProfile;
  ofCompany?: boolean;
  /** The type of user that was searched for. It's selected initially. */
  lookedFor?: UserType | "";
}

/** Creates a user of the bank, of a company, or of a private customer. */
export default flow<Params, NewUser, SentUser, Answer, object, UserNames>({
  heading: headers.createpanel,
  transactionName: nls.info.transactionNameCreate,
  banner: nls.info.addCreateReviewHeaderMsg,
  // The company is read only for a company's administrator. For others it stays undefined, which
  // is how opened tells the two cases apart.
  initialValues: ({ administrator, ofCompany = false, lookedFor }) => ({
    ...newUserForm(),
    administrator,
    ofCompany,
    lookedFor,
    types: reading(() => fetchKeptUserTypes(administrator)),
    company: ofCompany ? reading(() => fetchParty(administrator.partyId.value)) : undefined,
  }),
  // Starts to load the types before any of the early returns, as the field needs its options in
  // each case. Only the last case has to wait for them.
  async opened(form) {
    const types = form.types.read();
    if (form.userType) {
      form.access.readOnce(); // the request was sent back, so the type is already selected
      return;
    }
    if (form.company) {
      // The type is certain here, so it's chosen before the company has arrived.
      chooseType(form, "corporateuser");
      form.party = await form.company.readValue();
      return;
    }
    await types;
    const wanted = form.types.value?.find(({ value }) => value === form.lookedFor);
    // Selects the type only if it's among those on offer, and only if nobody has picked another
    // while they were loading.
    if (wanted && !form.userType) chooseType(form, wanted.value);
  },
  // The key makes React mount new fields for another type, so nothing that the previous ones held
  // locally remains.
  fields: (form) => (
    <>
      <FormSection>
        <SelectField
          label={nls.fieldname.userType}
          required
          options={form.types}
          disabled={form.ofCompany}
          {...field(form, "userType", (type) => chooseType(form, type))}
        />
      </FormSection>
      <UserFields key={form.userType} form={form} />
    </>
  ),
  buttons: { review: generic.common.save },
  request: (form) => userRecord(form, form.administrator),
  reviewData: namesOf,
  rows: userRows,
  send: createUser,
  messages: { INITIATED: nls.info.createdWaits, FINAL_LEVEL_APPROVED: nls.info.createdNow, AUTO_AUTH: nls.info.createdNow },
  followUps: ({ userType }) => [
    { label: nls.next.password, opens: "print-user-search" },
    userType === "corporateuser" && { label: nls.next.accounts, opens: "user-access-management-base" },
  ],
});
