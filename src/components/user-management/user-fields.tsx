/*
 * Renders the entry fields for creating or editing a user and binds them to the shared form
 * object, which userRecord later turns into the record that is sent. The user type decides which
 * sections, lengths and validators apply, and form.known tells editing from creating. The option
 * lists for roles, segments and touch points are readings held by the form; chooseType and
 * readUserLists start them, and the fields here just show what they hold. The home unit worked out
 * during the render goes to the limit choices and to the section for other units, so that both
 * work from the same unit.
 */
import { observer } from "mobx-react-lite";
import { enumeration } from "@/base-models/calls/enumeration";
import { configuration } from "@/base-models/constants/constants";
import { format } from "@/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { HideSubmit, Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { BirthDateField } from "@/framework/elements/api/fields/birth-date-field";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { PartyInput } from "@/framework/elements/api/people/party-input";
import { PlainAddress } from "@/framework/elements/api/places/plain-address";
import { nls as common } from "@/resources/nls/user-management-common";
import { LimitChoices } from "./limit-choices";
import { OtherEntities } from "./other-entities";
import { TouchPointsField } from "./touch-points-field";
import { limitsIn, type UserForm } from "./user-form";
import { UserIdField } from "./user-id-field";
import { nls } from "./user-management.texts";
import { nls as headers } from "./user-management-headers.texts";

const { fieldname: labels, accessibleEntity: entityTexts } = nls;

/** The fields for a user, shown once the type is known. The ID and the party of an existing user can't be changed. */
export const UserFields = observer(({ form }: { form: UserForm }) => {
  // Without a user profile the fallback object leaves accessibleEntities empty and ownParty
  // undefined, so the section for other units stays hidden.
  const { accessibleEntities = [], partyId: ownParty } = useDashboard().userData.userProfile ?? {};
  // Read during the render so that the observer wrapper can track them. That works only if the
  // caller makes the form observable: newUserForm wraps just address and limits itself.
  const { userType, known, segments, segmentCode } = form;
  // Has to stay above the early return. React needs the same hooks in the same order on each
  // render, and userType can go from null to a value while this component is mounted.
  const titles = useReading(() => enumeration("salutation"));
  // The sections below choose their fields, limits and options by type, so none of them can be
  // built yet. After this line userType is known not to be null.
  if (!userType) return <HideSubmit />;
  // Staff get employee details in place of a party, have no limit choices, and may enter at most
  // 15 characters for the mobile number and 17 for the landline, where others may enter 40.
  const staff = userType === "administrator";
  // A company's users type their title as free text of up to 10 characters, while others pick it
  // from the salutation list. They see a segment only when an existing user is edited.
  const ofCompany = userType === "corporateuser";
  // Shared by the first, middle and last name: 40 characters for a company's user, 50 for a retail
  // user or staff.
  const longest = ofCompany ? 40 : 50;
  /** Returns the rules for a name. There are none for a company's users. */
  const named = (validator: "ALPHANUMERIC_WITH_SPACE" | "ALPHANUMERIC_WITH_ALL_SPECIAL", invalid: string) =>
    ofCompany ? {} : { validator, invalid };
  /**
   * True if no role has to be chosen, as a private customer has a segment. A company's users always need roles of their own, as a segment
   * doesn't say who is maker and who is approver.
   */
  const bySegment = userType === "retailuser" && !!segmentCode;
  // Undefined while the list is loading, when no segment is chosen, or when the code isn't in the
  // list; the field then has no help text. A segment with roles A and B gives the segmentRoles
  // text followed by "A, B", and one without roles gives segmentNoRole. The search covers disabled
  // segments too, because the field still offers a disabled one that the existing user already
  // has.
  const segment = segments.value?.find(({ value }) => value === segmentCode);
  // An existing user keeps the home unit of the record; a new one gets the configured unit or,
  // failing that, the administrator's first. userRecord works out the home unit by the same rule,
  // and the two must stay in step, or limits chosen for one unit would be sent for another.
  const home = known?.homeEntity ?? (configuration.currentEntity || accessibleEntities[0]!);
  // The company's reading is waited for only while form.party is empty, and its render function
  // returns null because there is nothing to show. LimitChoices has a key made of type and home
  // unit, so a change of either mounts a new instance without the old one's state. Other units
  // need more than one accessible entity. Even with two, they are left out for a new company user
  // if the administrator's own profile has a party, but appear once that user exists.
  return (
    <>
      {staff ? (
        <FormSection heading={headers.employeeinfo}>
          <TextField
            label={labels.organization}
            maxLength={50}
            validator="ALPHANUMERIC_WITH_SPACE"
            invalid={common.OrganizationName}
            {...field(form, "organization")}
          />
          <TextField
            label={labels.manager}
            required
            maxLength={50}
            validator="ALPHANUMERIC_WITH_SPACE"
            invalid={common.managerNameValidation}
            {...field(form, "manager")}
          />
          <TextField
            label={labels.empno}
            required
            validator="ALPHANUMERIC"
            invalid={common.empNoValidation}
            {...field(form, "employeeNumber")}
          />
        </FormSection>
      ) : (
        <FormSection>
          <PartyInput
            userType={userType}
            required
            readOnly={!!known || configuration.userSegment === "CORPADMIN"}
            {...field(form, "party")}
          />
          {form.company && !form.party && (
            <Loaded needed reading={form.company} placeholder="">
              {() => null}
            </Loaded>
          )}
        </FormSection>
      )}
      <FormSection heading={headers.profileinfo}>
        {known ? <TextField label={labels.username} readOnly {...field(form, "username")} /> : <UserIdField form={form} />}
        {ofCompany ? (
          <TextField label={labels.title} required={!known} maxLength={10} validator="TITLE" {...field(form, "title")} />
        ) : (
          <SelectField label={labels.title} hideIfEmpty options={titles} {...field(form, "title")} />
        )}
        <TextField
          label={labels.firstname}
          required
          maxLength={longest}
          {...named("ALPHANUMERIC_WITH_SPACE", common.firstNameValidation)}
          {...field(form, "firstName")}
        />
        <TextField
          label={labels.middlename}
          maxLength={longest}
          {...named("ALPHANUMERIC_WITH_SPACE", common.middleNameValidation)}
          {...field(form, "middleName")}
        />
        <TextField
          label={labels.lastname}
          maxLength={longest}
          {...named("ALPHANUMERIC_WITH_ALL_SPECIAL", common.lastNameValidation)}
          {...field(form, "lastName")}
        />
        <BirthDateField label={labels.dob} required {...field(form, "dateOfBirth")} />
      </FormSection>
      <FormSection heading={headers.contactDetails}>
        <TextField
          label={labels.emailid}
          required
          maxLength={staff ? 60 : 40}
          validator="EMAIL"
          inputMode="email"
          invalid={common.emailValidation}
          {...field(form, "emailId")}
        />
        <TextField
          label={labels.contactmobile}
          required
          inputMode="tel"
          validator="MOBILE_NO"
          invalid={common.mobNoValidation}
          {...(staff ? { maxLength: 15, help: format(nls.info.helpText, { max: 10 }) } : { maxLength: 40 })}
          {...field(form, "mobileNumber")}
        />
        <TextField
          label={labels.contactlandline}
          inputMode="tel"
          {...(staff
            ? {
                maxLength: 17,
                validator: "Validate_Phone_No",
                invalid: common.landlineNoValidation,
                help: format(nls.info.helpText, { max: 17 }),
              }
            : { maxLength: 40 })}
          {...field(form, "phoneNumber")}
        />
        <PlainAddress address={form.address} />
      </FormSection>
      <FormSection heading={staff ? labels.role : headers.limitnRoles}>
        {!staff && (
          <LimitChoices
            key={`${userType} ${home}`}
            limits={form.limits}
            userType={userType}
            unit={home}
            userId={known?.username}
            given={known && limitsIn(known, home)}
          />
        )}
        {(userType === "retailuser" || (ofCompany && known)) && (
          <SelectField
            label={labels.segment}
            options={optionsFrom(segments, (all) => all.filter(({ value, enabled }) => enabled || value === known?.segmentCode))}
            help={segment && (segment.roles?.length ? `${common.segmentRoles} ${(segment.roles ?? []).join(", ")}` : common.segmentNoRole)}
            {...field(form, "segmentCode")}
          />
        )}
        <CheckboxGroup
          label={labels.role}
          options={form.roles}
          required={!bySegment && (userType === "retailuser" ? nls.info.noRoleSegment : true)}
          {...field(form, "applicationRoles")}
        />
      </FormSection>
      <FormSection heading={entityTexts.internalAccessPoints}>
        <TouchPointsField required access={form.access} record={form} />
      </FormSection>
      {accessibleEntities.length > 1 && !(ofCompany && !known && ownParty?.value) && <OtherEntities form={form} home={home} />}
    </>
  );
});
