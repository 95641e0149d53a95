/*
 * Creates, shows, changes and deletes a virtual entity in one maintenance flow. With an ID among
 * its parameters it reads the stored entity; without one it starts from initialValues, where isNew
 * marks the entity as new. On the way to review, sentOf reduces the form's values to what is sent,
 * so the review takes the status, dates and balances from a separately held copy of the stored
 * entity. The isNew fact travels beside the request, and finally tells saveEntity which kind of
 * save is meant.
 */
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { getDate } from "@/base-models/dates";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import { DateField } from "@/framework/elements/api/fields/date-field";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { canOpen } from "@/framework/elements/api/links/offered";
import type { StoredVirtualEntity, VirtualEntity } from "@/records/virtual-accounts";
import { nls as reviewed } from "@/resources/nls/looked-through";
import { deleteEntity, fetchEntity, oneEntity, saveEntity } from "../entities";
import { frequencies } from "../virtual-account/account-fields";
import { nls as details } from "../virtual-entity-identification-details.texts";
import { nls } from "../virtual-entity-search.texts";

/**
 * The fields that only a stored entity has are optional here, because an entity that is being
 * created doesn't have them yet. isNew exists for the form alone and is never sent.
 */
interface Entity extends VirtualEntity, Partial<Omit<StoredVirtualEntity, keyof VirtualEntity>> {
  isNew?: boolean;
}

const entityTypes = optionsOf(nls, ["corporate", "individual"]);
const identificationTypes = optionsOf(details, ["taxID", "nationalId", "passport", "ssn"]);
const kycStatuses = optionsOf(details, ["verified", "yetToVerify", "expired"]);
const statementPreferences = optionsOf(details, ["consolidated", "accountLevel"]);
const statuses = optionsOf(nls, ["active", "closed"]);

/** Returns the entity as it's sent: the values from the form, without those of a KYC check if none is required. */
function sentOf({ kycRequired, kycStatus, kycReference, lastKycDate, ...entity }: Entity): VirtualEntity {
  // Takes out the form's own flag and the values known only for stored entities, so that entered
  // keeps what a user can fill in. A new field of StoredVirtualEntity that isn't to be sent must
  // be added to this list, or it goes along with the rest.
  const { isNew, realCustomerNo, recordStat, creationDate, availableBalances, mappedVirtualAccounts, ...entered } = entity;
  // Blanks are sent instead of leaving the fields out. If someone answers Yes, chooses "verified"
  // and then switches to No, kycStatus goes out as "" and not as the leftover "verified".
  const check = kycRequired ? { kycStatus, kycReference, lastKycDate } : { kycStatus: "" as const, kycReference: "", lastKycDate: "" };
  return { ...entered, kycRequired, ...check };
}

export default maintenance({
  buttons: { confirm: reviewed.confirm },
  // A closed entity has no heading for EDIT, while VIEW keeps its title for both statuses.
  headings: ({ recordStat }: Entity) => ({
    CREATE: details.creation,
    EDIT: recordStat === "closed" ? undefined : details.modification,
    VIEW: nls.title,
  }),
  // Gives a function that fetches the entity, or a falsy value if there is no ID, in which case
  // there is nothing to read and the form starts as a new entity.
  read: ({ virtualEntityId }: { virtualEntityId?: string }) => virtualEntityId && (() => fetchEntity(virtualEntityId)),
  // These values are sent as they are if nobody changes them, such as the monthly frequency and
  // the consolidated statement. The empty identificationType isn't one of the allowed types, hence
  // the cast; its field is required, so a type has to be chosen.
  initialValues: (): Entity => ({
    virtualEntityId: "",
    virtualEntityName: "",
    entityType: "corporate",
    identificationType: "" as VirtualEntity["identificationType"],
    identificationNumber: "",
    taxIdentificationNumber: "",
    kycRequired: false,
    kycStatus: "",
    kycReference: "",
    lastKycDate: "",
    statementPreference: "consolidated",
    frequency: "monthly",
    dueOn: "",
    mobile: "",
    email: "",
    isNew: true,
  }),
  // An entity without the flag counts as an existing one.
  isNew: ({ isNew }) => !!isNew,
  request: sentOf,
  // Finds the stored entity for the review. One that is already at hand is used first; a new
  // entity has none, so nothing is fetched; otherwise it's read by its ID. unlessFailed keeps a
  // failed read from stopping the review, and rows copes with a missing held.
  reviewData: async ({ virtualEntityId }, entity, facts) => ({
    held: entity ?? (facts?.isNew ? undefined : await unlessFailed(() => fetchEntity(virtualEntityId))),
  }),
  endpoint: ({ virtualEntityId }) => [oneEntity, { virtualEntityId }],
  // The ID can be entered only for a new entity. Afterwards it's fixed, because reading, saving
  // and deleting all address the entity by it. The values of the KYC check sit inside the Yes/No
  // field, and sentOf blanks them if the answer is No.
  fields: (entity) => (
    <>
      <FormSection>
        <TextField
          label={nls.entityID}
          required
          maxLength={20}
          disabled={!entity.isNew}
          validator="ALPHANUMERIC"
          {...field(entity, "virtualEntityId")}
        />
        <TextField label={nls.entityName} required maxLength={80} {...field(entity, "virtualEntityName")} />
        <RadioField label={nls.entityType} options={entityTypes} {...field(entity, "entityType")} />
      </FormSection>
      <FormSection heading={details.identification}>
        <SelectField
          label={details.identificationType}
          required
          placeholder={details.placeholder}
          options={identificationTypes}
          {...field(entity, "identificationType", (type, before) => {
            // Runs when a type is chosen. Going from passport to taxID clears the number, but with
            // no type before, a number that was typed first is kept, and so it is when the same
            // type is chosen again.
            if (before && type !== before) entity.identificationNumber = ""; // it belonged to the other document
          })}
        />
        <TextField label={details.identificationNumber} required maxLength={30} {...field(entity, "identificationNumber")} />
        <TextField label={details.taxIdentificationNumber} maxLength={30} {...field(entity, "taxIdentificationNumber")} />
        <YesNo label={details.KYCRequired} {...field(entity, "kycRequired")}>
          <SelectField
            label={details.kycStatus}
            required
            placeholder={details.placeholder}
            options={kycStatuses}
            {...field(entity, "kycStatus")}
          />
          <TextField label={details.kycReference} maxLength={30} {...field(entity, "kycReference")} />
          <DateField label={details.lastKYCDate} max={getDate()} {...field(entity, "lastKycDate")} />
        </YesNo>
      </FormSection>
      <FormSection heading={details.preferences}>
        <RadioField label={details.statementPreferences} options={statementPreferences} {...field(entity, "statementPreference")} />
        <SelectField label={details.frequency} required options={frequencies} {...field(entity, "frequency")} />
        <DateField label={details.dueOn} {...field(entity, "dueOn")} />
        <TextField label={details.mobile} inputMode="tel" validator="MOBILE_NO" {...field(entity, "mobile")} />
        <TextField label={details.email} inputMode="email" validator="EMAIL" {...field(entity, "email")} />
      </FormSection>
    </>
  ),
  // Entered values come from the request. Status, creation date, mapped accounts and balances come
  // from held, since sentOf has removed them from the request; for a new entity they are
  // undefined. The KYC details are listed only if a check is required.
  rows: (entity, { held }) => [
    { label: nls.entityID, value: entity.virtualEntityId },
    { label: nls.entityName, value: entity.virtualEntityName },
    { label: nls.entityType, value: entity.entityType, options: entityTypes },
    { label: nls.status, value: held?.recordStat, options: statuses },
    { label: nls.creationDate, value: held?.creationDate },
    { label: nls.mappedVirtualAccounts, value: held?.mappedVirtualAccounts },
    { label: nls.availableBalance, value: held?.availableBalances },
    { heading: details.identification },
    { label: details.identificationType, value: entity.identificationType, options: identificationTypes },
    { label: details.identificationNumber, value: entity.identificationNumber },
    { label: details.taxIdentificationNumber, value: entity.taxIdentificationNumber || details.na },
    { label: details.KYCRequired, value: yesOrNo(entity.kycRequired) },
    ...(entity.kycRequired
      ? [
          { label: details.kycStatus, value: entity.kycStatus, options: kycStatuses },
          { label: details.kycReference, value: entity.kycReference },
          { label: details.lastKYCDate, value: entity.lastKycDate },
        ]
      : []),
    { heading: details.preferences },
    { label: details.statementPreferences, value: entity.statementPreference, options: statementPreferences },
    { label: details.frequency, value: entity.frequency, options: frequencies },
    { label: details.dueOn, value: entity.dueOn },
    { label: details.mobile, value: entity.mobile },
    { label: details.email, value: entity.email },
  ],
  // Delete is offered just for active entities, and only to users who can open this screen. A new
  // entity has no recordStat, so it never gets the button.
  actions: ({ virtualEntityId, recordStat }) => [
    recordStat === "active" &&
      canOpen("virtual-entity-create") && {
        label: nls.delete,
        final: true,
        question: details.askForDelete,
        transactionName: details.deletion,
        // The bank can still refuse: an entity that has virtual accounts must lose those first.
        onClick: () => deleteEntity(virtualEntityId),
      },
  ],
  // isNew is taken from the facts in the second argument, because sentOf has dropped it from the
  // entity. Reading it from the entity would make each save look like a change.
  send: (entity, { isNew }) => saveEntity(entity, !!isNew),
});
