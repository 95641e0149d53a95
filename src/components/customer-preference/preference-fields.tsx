/*
 * Draws the fields in which a party's preferences are entered. It first reads the bounds, limit
 * packages and roles that the fields depend on, and draws the form from the result. From then on
 * the fields are bound to the `entered` model they are given, and since the component is an
 * observer, a change in that model redraws whatever depends on it.
 */
import { observer } from "mobx-react-lite";
import { rowsFrom } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { format } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { CheckboxField } from "@/framework/elements/api/fields/checkbox-field";
import { field } from "@/framework/elements/api/fields/field";
import { MultiSelectField } from "@/framework/elements/api/fields/multi-select-field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import { PasswordField } from "@/framework/elements/api/fields/password-field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { SwitchField } from "@/framework/elements/api/fields/switch-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchRolesByName } from "@/records/roles";
import { nls } from "./customer-preference.texts";
import { maskedKey } from "./preference-details";
import type { EnteredPreference } from "./preference-flow";
import { fetchBounds, fetchPackages } from "./preferences";

const { party: labels, headings } = nls;

/**
 * The maximum number of users, from 1 to 9999, and the allowed roles appear only while the
 * corporate administrator is switched on. Switching it off merely hides them here; this component
 * doesn't reset their values. The box for removing the key appears only if there is a key, and
 * ticking it disables the key field.
 */
export const PreferenceFields = observer(({ entered }: { entered: EnteredPreference }) => {
  const lists = useReading(async () => {
    // The four requests run at the same time, and if one of them rejects, the whole reading fails.
    // The list of all packages is the exception: it only supplies names for packages already
    // stored, so its failure gives an empty list and the form can still be used.
    const [bounds, packages, all, roles] = await Promise.all([
      fetchBounds(),
      fetchPackages("corporateuser"),
      unlessFailed(() => fetchPackages(""), []),
      fetchRolesByName("corporateuser"),
    ]);
    // Names a stored package that isn't offered to corporate users. If such a package is missing
    // from the options but present in the full list, its description is found here; if the full
    // list is empty or lacks it, the result is undefined.
    const nameOf = (id: string) => all.find(({ key }) => key.id === id)?.description;
    // A package's ID becomes the option's value, so `entered` holds IDs and not whole packages.
    return { ...bounds, roles, nameOf, packages: packages.map(({ key, description }) => ({ value: key.id, label: description })) };
  });
  // A key has to consist of exactly 16 letters or digits: 15 characters, or 16 with a hyphen among
  // them, give the message, and a valid key gives false. The mask for an existing key is only a
  // placeholder, so the field's value stays empty and the mask can't be sent as a key. The longest
  // grace period comes from the bounds and is used twice, as the field's limit and in its help
  // text, so the two agree.
  return (
    <Loaded reading={lists} needed>
      {({ maxGracePeriod, forexDeals, packages, nameOf }) => (
        <>
          <FormSection heading={headings.details} help={nls.info.editInfoMessage}>
            <ReadOnly label={labels.partyID} value={entered.partyId} />
            <ReadOnly label={labels.partyName} value={entered.partyName} />
            <RadioField
              label={labels.channelAccess}
              options={[
                { value: true, label: nls.access.enabled },
                { value: false, label: nls.access.disabled },
              ]}
              {...field(entered, "channelAccess")}
            />
            <SwitchField label={labels.enableCorpAdministrator} {...field(entered, "corporateAdministrator")} />
            {entered.corporateAdministrator && (
              <>
                <NumberField label={labels.maxUsers} min={1} max={9999} {...field(entered, "maximumUsers")} />
                <MultiSelectField
                  label={labels.allowedRoles}
                  options={rowsFrom(lists, ({ roles }) => roles)}
                  {...field(entered, "allowedRoles")}
                />
              </>
            )}
          </FormSection>
          <FormSection heading={labels.Approval}>
            <SelectField label={labels.ApprovalType} required options={optionsOf(nls.approvalFlows)} {...field(entered, "approvalFlow")} />
            <NumberField
              label={labels.GracePeriod}
              required={labels.validPeriod}
              invalid={labels.validPeriod}
              unit={labels.days}
              help={format(labels.maxDays, { maxGracePeriod })}
              max={maxGracePeriod}
              {...field(entered, "gracePeriod")}
            />
          </FormSection>
          <FormSection heading={headings.limits}>
            <SelectField label={labels.UserLevel} options={packages} storedLabel={nameOf} {...field(entered, "userLimitPackage")} />
            <SelectField
              label={labels.CumulativeLevel}
              options={packages}
              storedLabel={nameOf}
              {...field(entered, "cumulativeLimitPackage")}
            />
          </FormSection>
          <FormSection heading={labels.Others}>
            {forexDeals && <SwitchField label={labels.dealCreationAllowed} {...field(entered, "forexDealCreation")} />}
            <PasswordField
              label={labels.fileEncryptionKey}
              autoComplete="off"
              placeholder={entered.hasKey ? maskedKey : undefined}
              disabled={entered.removesKey}
              rule={(key) => !/^[A-Za-z0-9]{16}$/.test(key) && labels.validFileEncKey}
              {...field(entered, "fileEncryptionKey")}
            />
            {entered.hasKey && <CheckboxField label={labels.removeFileEncryptionKey} {...field(entered, "removesKey")} />}
          </FormSection>
        </>
      )}
    </Loaded>
  );
});
