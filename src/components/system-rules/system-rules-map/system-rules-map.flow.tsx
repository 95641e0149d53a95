/*
 * Defines a form in which a role's rules are entered, reviewed and sent. Choosing a role starts a
 * reading that joins its stored rules with the business units and the limit packages available to
 * it, and the fields edit that observable result in place. `request` then reduces it to the
 * packages chosen and the steps selected. `before` brings the stored rules into the same shape,
 * and `namesOf` finds the names that `rows` needs to present the rules.
 */
import { Button } from "@mantine/core";
import { observable, toJS } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { bidi } from "@/base-models/formatters";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type BusinessUnit, fetchBusinessUnits } from "@/records/business-units";
import { fetchUnitPackages } from "@/records/limit-packages";
import { fetchAllUserTypes } from "@/records/roles";
import { nls as generic } from "@/resources/nls/generic";
import { type EntityPackage, fetchRules, rulesOf, type SystemRules, saveRules } from "./model";
import { StepsTable, stepName } from "./steps-table";
import { nls } from "./texts";

/** Reads the bank's business units, and the limit packages that a role can have in each. */
async function readUnits(role: string) {
  // The units have to be read first, because both lists of packages are requested by their codes.
  const units = await fetchBusinessUnits();
  const codes = units.map(({ businessUnitCode }) => businessUnitCode);
  // The role's own list supplies the options to choose from. The list without a role serves only
  // to find names, so a package that was withdrawn from the role can still be named.
  const [packages, all] = await Promise.all([fetchUnitPackages(codes, role), fetchUnitPackages(codes)]);
  /** Returns a limit package's name, even if the role can no longer have this package. */
  const nameOf = ({ entity, limitPackage }: EntityPackage) => all[entity]?.find(({ key }) => key?.id === limitPackage)?.description;
  return { units, packages, nameOf };
}

/** Reads a role's rules for the form, with one limit package for each business unit. */
async function editing(role: string) {
  // Neither read needs the other's result, so they run at the same time.
  const [{ units, packages, nameOf }, rules] = await Promise.all([readUnits(role), fetchRules(role)]);
  // A unit without a stored package gets an empty string, so that its field has a value to bind
  // to. `request` leaves such units out again.
  const chosen = (unit: BusinessUnit) => rules.limitPackages.find(({ entity }) => entity === unit.businessUnitCode)?.limitPackage ?? "";
  // The packages change from a list to an object by unit code, so that a field can be bound to
  // each code. With units U1 and U2 and P1 stored for U1, the result is { U1: "P1", U2: "" }.
  return observable({
    units,
    packages,
    nameOf,
    limitPackages: Object.fromEntries(units.map((unit) => [unit.businessUnitCode, chosen(unit)])),
    loginSteps: rules.loginSteps,
  });
}

/** Reads the names for the codes in the rules. */
async function namesOf(rules: SystemRules) {
  // Works from the rules alone and takes nothing from the form's own readings. A unit or package
  // whose name isn't found is shown by its code.
  const [roles, { units, nameOf }] = await Promise.all([fetchAllUserTypes(), readUnits(rules.role)]);
  return {
    roles,
    packages: rules.limitPackages.map((one) => ({
      label: units.find(({ businessUnitCode }) => businessUnitCode === one.entity)?.businessUnitName ?? one.entity,
      value: nameOf(one) ?? one.limitPackage,
    })),
  };
}

/** Sets the rules for users of an enterprise role: their limits in each business unit, and the steps of their first login. */
export default flow({
  transactionName: nls.header,
  banner: nls.banner,
  buttons: { review: generic.common.save },
  // The reading of the rules waits until a role is chosen, because `editing` needs one; the roles
  // themselves are read on opening.
  initialValues: () => ({ role: "", roles: reading(fetchAllUserTypes), rules: reading(editing) }),
  opened: ({ roles }) => roles.read(),
  // Gives an empty string instead of an endpoint until there is a role to put into the URL.
  endpoint: ({ role }) => role && [rulesOf, { role }],
  // A unit gets a field if the role can have packages there or if one is already stored. The
  // second condition matters when nothing is offered any more: with P1 stored and no options, the
  // field still appears and `storedLabel` names P1. Units with neither get a plain text, so no
  // required field blocks saving for them. Reset reads the role's rules again, which replaces the
  // edited ones.
  fields: (entered) => (
    <>
      <FormSection>
        <SelectField
          label={nls.enterpriseRole}
          required
          options={entered.roles}
          {...field(entered, "role", (role) => role && entered.rules.read(role))}
        />
      </FormSection>
      {entered.role && (
        <Loaded reading={entered.rules} needed>
          {({ units, packages, nameOf, limitPackages, loginSteps }) => (
            <>
              <FormSection heading={nls.limits}>
                {units.map(({ businessUnitCode: code, businessUnitName }) =>
                  packages[code]?.length || limitPackages[code] ? (
                    <SelectField
                      key={code}
                      label={businessUnitName}
                      required={nls.selectPackage}
                      placeholder={nls.limitPackages}
                      options={(packages[code] ?? []).map(({ key, description }) => ({
                        value: key?.id ?? "",
                        label: description ?? key?.id ?? "",
                      }))}
                      storedLabel={(limitPackage) => nameOf({ entity: code, limitPackage })}
                      {...field(limitPackages, code)}
                    />
                  ) : (
                    <ReadOnly key={code} label={businessUnitName} value={nls.noPackages} />
                  ),
                )}
              </FormSection>
              <PageSection heading={nls.steps}>
                <StepsTable steps={loginSteps} />
              </PageSection>
              <div>
                <Button variant="subtle" onClick={() => entered.rules.read(entered.role)}>
                  {generic.common.reset}
                </Button>
              </div>
            </>
          )}
        </Loaded>
      )}
    </>
  ),
  record: ({ rules }) => rules,
  // Can run only once the rules have been read, hence the `!`. From { U1: "P1", U2: "" } it sends
  // only U1's package. Unselected steps are dropped, and `selected` isn't sent, since being in the
  // list already says it. The position in the list carries the order of the steps.
  request: ({ role, rules }): SystemRules => {
    const { limitPackages, loginSteps } = rules.value!;
    return {
      role,
      limitPackages: Object.entries(toJS(limitPackages))
        .filter(([, limitPackage]) => limitPackage)
        .map(([entity, limitPackage]) => ({ entity, limitPackage })),
      loginSteps: toJS(loginSteps)
        .filter(({ selected }) => selected)
        .map(({ loginConfigId, mandatory }) => ({ loginConfigId, mandatory })),
    };
  },
  reviewData: namesOf,
  // Reads the stored rules afresh, because the form's objects have been edited in place and no
  // longer hold the earlier values. Unselected steps are left out here as they are in `request`,
  // so that the two can be compared.
  async before({ role }) {
    const { limitPackages, loginSteps } = await fetchRules(role);
    return { role, limitPackages, loginSteps: loginSteps.filter(({ selected }) => selected) };
  },
  empty: { limitPackages: [], loginSteps: [] },
  // Steps are labelled by position, counted from 1, so a new order shows up as changed rows. A
  // mandatory first step reads, for example, "1" and "Change Password (Mandatory)".
  rows: ({ role, loginSteps }, { roles, packages }) => [
    { label: nls.enterpriseRole, value: role, options: roles },
    { heading: nls.limits },
    ...packages,
    { heading: nls.steps },
    ...loginSteps.map(({ loginConfigId, mandatory }, at) => ({
      label: `${at + 1}`,
      value: mandatory ? bidi`${stepName(loginConfigId)} (${nls.mandatory})` : stepName(loginConfigId),
    })),
  ],
  send: saveRules,
});
