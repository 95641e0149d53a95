/*
 * Describes to `maintenance` how a login password policy is created, viewed, edited, reviewed and
 * deleted. A policy without `policyId` is new and starts from `newPolicy`; one with an id is read
 * from the bank, and `savePolicy` uses the same distinction to add or update. The fields write
 * straight into the policy through `field`, so limits that depend on another member follow what
 * the user enters. `classes` and `kinds` drive both the character fields and their review rows,
 * which keeps the two in step.
 */
import { observer } from "mobx-react-lite";
import { format, plural } from "@/base-models/formatters";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf, yesOrNo } from "@/framework/elements/api/display/options";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { maintenance } from "@/framework/elements/api/forms/maintenance";
import { fetchUserTypes } from "@/records/roles";
import { nls as generic } from "@/resources/nls/generic";
import { deletePasswordPolicy, fetchPasswordPolicyDetails, onePolicy, type Policy, savePolicy } from "../model";
import { nls } from "../password-policy.texts";
import { CharacterClasses, classes, kinds } from "./character-classes";
import { CountField } from "./count-field";
import { LinesField } from "./lines-field";

const { fieldname: labels, header, message } = nls;
const details = optionsOf(nls.exclusionDetail);
/**
 * Compares with null and not for truth, since 0 is a valid number of days for the warning and must
 * still be shown. An unset period gives false.
 */
const days = (expiryDays: number | null) => expiryDays != null && plural(labels.expiryDays, expiryDays);

/**
 * A component of its own, because `useReading` is a hook and `fields` below is a plain function.
 */
const UserTypes = observer(({ policy }: { policy: Policy }) => {
  const types = useReading(fetchUserTypes);
  return <CheckboxGroup label={labels.userType} required options={types} {...field(policy, "enterpriseRoles")} />;
});

/**
 * A function, so that each new policy has its own object and arrays, which the fields then change.
 * A null count means that nothing has been entered. Three classes of characters are allowed from
 * the start, which already meets the rule that at least one must be.
 */
const newPolicy = (): Policy => ({
  policyId: null,
  pwdPolicyName: "",
  pwdPolicyDesc: "",
  enterpriseRoles: [],
  pwdMinLength: 8,
  pwdMaxLength: 20,
  nbrRepeatChars: null,
  nbrSuccessiveChars: null,
  pwdHistorySize: null,
  excludedDictWords: [],
  pwdMinExpiryDays: null,
  pwdMaxExpiryDays: null,
  pwdMustChange: false,
  upperAlphaAllowed: true,
  lowerAlphaAllowed: true,
  numericAllowed: true,
  specialCharsAllowed: false,
  nbrUpperAlpha: null,
  nbrLowerAlpha: null,
  nbrNumeric: null,
  nbrSpecial: null,
  personalDetExclude: [],
  version: null,
  specialCharAllowed: [],
  pwdFailureCountInterval: null,
  firstPwdExpiryPeriod: null,
});

/** A password policy. */
export default maintenance({
  reviewHeading: header.reviewPwdPolicy,
  headings: { CREATE: header.createPolicy, EDIT: header.updatePolicy, VIEW: header.view },
  banner: ({ policyId }) => (policyId ? labels.updateReviewHeaderMsg : labels.addReviewHeaderMsg),
  confirmation: { transactionName: header.transactionName },
  // Without an id there is nothing to read. With one, this returns a function, which leaves the
  // time of the call to `maintenance`.
  read: ({ id }: { id?: string | null }) => !!id && (() => fetchPasswordPolicyDetails(id)),
  // Fetches the stored policy, against which the review can mark changes. It needs a policy that
  // has an id.
  before: ({ policyId }) => fetchPasswordPolicyDetails(policyId!),
  initialValues: newPolicy,
  // Pairs the path template with the value for its placeholder: id 1 gives "passwordPolicy/1".
  endpoint: ({ policyId: id }) => [onePolicy, { id }],
  // Must agree with `savePolicy`, which also decides by `policyId` whether to add or update.
  isNew: ({ policyId }) => !policyId,
  // The two lengths limit each other: a maximum of 20 lets the minimum be 4 to 20, and a minimum
  // of 12 lets the maximum be 12 to 64. While one is empty or 0, `||` falls back to 64 or 4. The
  // warning can't be longer than the expiry period, so 90 days permit 0 to 90. A restricted word
  // longer than the maximum length is refused, as no permitted password could equal it. Spreading
  // a line counts code points, so a symbol stored as two UTF-16 units still passes as one
  // character.
  fields: (policy) => (
    <>
      <FormSection>
        <TextField
          label={labels.policyName}
          required
          maxLength={40}
          validator="ALPHANUMERIC_WITH_SPACE"
          {...field(policy, "pwdPolicyName")}
        />
        <TextField label={labels.policyDesc} maxLength={80} {...field(policy, "pwdPolicyDesc")} />
        <UserTypes policy={policy} />
      </FormSection>
      <FormSection heading={header.pwdValidators}>
        <CountField label={labels.least} required min={4} max={policy.pwdMaxLength || 64} {...field(policy, "pwdMinLength")} />
        <CountField label={labels.most} required min={policy.pwdMinLength || 4} max={64} {...field(policy, "pwdMaxLength")} />
        <CharacterClasses policy={policy} />
        {policy.specialCharsAllowed && (
          <LinesField
            label={labels.specialCharAllowed}
            required={message.specialCharListError}
            rule={(line) => [...line].length > 1 && message.oneCharacter}
            {...field(policy, "specialCharAllowed")}
          />
        )}
        <CountField label={labels.repetitiveChar} min={1} max={20} {...field(policy, "nbrRepeatChars")} />
        <CountField label={labels.successiveChar} min={1} max={20} {...field(policy, "nbrSuccessiveChars")} />
        <CountField label={labels.previousPwdDisallowed} max={24} {...field(policy, "pwdHistorySize")} />
        <LinesField
          label={labels.restrictedPwd}
          rule={(line) => line.length > (policy.pwdMaxLength ?? 64) && message.shorterWord}
          {...field(policy, "excludedDictWords")}
        />
        <CheckboxGroup label={labels.exclusionDetail} options={details} {...field(policy, "personalDetExclude")} />
      </FormSection>
      <FormSection heading={header.pwdExpiryParams}>
        <CountField label={labels.pwdExpiryPeriod} min={1} max={3650} {...field(policy, "pwdMaxExpiryDays")} />
        <CountField label={labels.pwdExpiryWarning} max={policy.pwdMaxExpiryDays ?? 3650} {...field(policy, "pwdMinExpiryDays")} />
        <CountField label={labels.firstPwdExpiry} min={1} max={365} {...field(policy, "firstPwdExpiryPeriod")} />
        <CountField label={labels.successiveInvalid} min={1} max={10} {...field(policy, "pwdFailureCountInterval")} />
        <SwitchField label={labels.forcePwdChange} {...field(policy, "pwdMustChange")} />
      </FormSection>
    </>
  ),
  // The user types are named here, so these rows need no call to the bank, unlike the form; a type
  // added there needs its name here too. The special characters are listed only while their class
  // is allowed.
  rows: (policy) => [
    { label: labels.policyName, value: policy.pwdPolicyName },
    { label: labels.policyDesc, value: policy.pwdPolicyDesc },
    {
      label: labels.userType,
      value: policy.enterpriseRoles,
      options: optionsOf({ administrator: "Administrator", corporateuser: "Corporate User", retailuser: "Retail User" }),
    },
    { heading: header.pwdValidators },
    { label: labels.least, value: policy.pwdMinLength },
    { label: labels.most, value: policy.pwdMaxLength },
    ...kinds.flatMap((kind) => {
      // Gives two rows for each class. For `numeric` they are "Numbers: Allowed" with yes or no,
      // and "Numbers: Mandatory" with the required number itself, such as 3, so making a class
      // mandatory changes one row only.
      const [allowed, least] = classes[kind];
      const words = { kind: nls.kinds[kind] };
      return [
        { label: format(labels.allowed, words), value: yesOrNo(policy[allowed]) },
        { label: format(labels.mandatory, words), value: policy[least] },
      ];
    }),
    { label: labels.specialCharAllowed, value: policy.specialCharsAllowed && policy.specialCharAllowed?.join(" ") },
    { label: labels.repetitiveChar, value: policy.nbrRepeatChars },
    { label: labels.successiveChar, value: policy.nbrSuccessiveChars },
    { label: labels.previousPwdDisallowed, value: policy.pwdHistorySize },
    { label: labels.restrictedPwd, value: policy.excludedDictWords },
    { label: labels.exclusionDetail, value: policy.personalDetExclude, options: details },
    { heading: header.pwdExpiryParams },
    { label: labels.pwdExpiryPeriod, value: days(policy.pwdMaxExpiryDays) },
    { label: labels.pwdExpiryWarning, value: days(policy.pwdMinExpiryDays) },
    { label: labels.firstPwdExpiry, value: days(policy.firstPwdExpiryPeriod) },
    { label: labels.successiveInvalid, value: policy.pwdFailureCountInterval },
    { label: labels.forcePwdChange, value: yesOrNo(policy.pwdMustChange) },
  ],
  send: savePolicy,
  actions: ({ policyId }) => [
    {
      label: generic.common.delete,
      final: true,
      question: message.deletePasswordPolicy,
      heading: nls.pageTitle.deleteHeader,
      transactionName: nls.pageTitle.deleteHeader,
      // Deletes by id, which only a stored policy has; in a new one `policyId` is null.
      onClick: () => deletePasswordPolicy(policyId!),
    },
  ],
});
