import { observable, toJS } from "mobx";
import { fetchUnitPackages } from "@/components/segments/segments";
import { baseService } from "@/framework/base-models/service-base";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { reading } from "@/framework/elements/api/calls/reading";
import { ReadOnly } from "@/framework/elements/api/display/read-only";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fetchRoles, fetchRules, type SystemRules, saveRules } from "./model";
import { nameOf, StepsTable } from "./steps-table";
import { nls } from "./texts";

interface Unit {
  businessUnitCode: string;
  businessUnitName: string;
}

const fetchUnits = (): Promise<{ businessUnitDTOs: Unit[] }> => baseService.fetch({ url: "entities" });

/** The rules of a role as they are edited: one package for each of the bank's units. */
async function editing(role: string) {
  const [{ businessUnitDTOs: units }, rules] = await Promise.all([fetchUnits(), fetchRules(role)]);
  const packages = await fetchUnitPackages(
    role,
    units.map(({ businessUnitCode }) => businessUnitCode),
  );
  const chosen = (unit: Unit) => rules.limitPackages.find(({ entity }) => entity === unit.businessUnitCode)?.limitPackage ?? "";
  return {
    units,
    packages,
    limitPackages: observable(Object.fromEntries(units.map((unit) => [unit.businessUnitCode, chosen(unit)]))),
    loginSteps: observable(rules.loginSteps),
  };
}

/** What holds for the users of an enterprise role: their limits in each unit, and what their first login leads through. */
export default flow({
  transactionName: nls.header,
  banner: nls.banner,
  start: () => ({ role: "", roles: reading(fetchRoles), rules: reading(editing) }),
  opened: ({ roles }) => roles.read(),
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
        <Loaded reading={entered.rules}>
          {({ units, packages, limitPackages, loginSteps }) => (
            <>
              <FormSection heading={nls.limits}>
                {units.map(({ businessUnitCode: code, businessUnitName }) =>
                  packages[code]?.length ? (
                    <SelectField
                      key={code}
                      label={businessUnitName}
                      required={nls.selectPackage}
                      options={packages[code].map(({ key, description }) => ({
                        value: key?.id ?? "",
                        label: description ?? key?.id ?? "",
                      }))}
                      {...field(limitPackages, code)}
                    />
                  ) : (
                    <ReadOnly key={code} label={businessUnitName} value={nls.noPackages} />
                  ),
                )}
              </FormSection>
              <FormSection heading={nls.steps}>
                <StepsTable steps={loginSteps} />
              </FormSection>
            </>
          )}
        </Loaded>
      )}
    </>
  ),
  request: ({ role, rules }): SystemRules => {
    const { limitPackages, loginSteps } = rules.value!;
    return {
      enterpriseRole: role,
      limitPackages: Object.entries(toJS(limitPackages))
        .filter(([, limitPackage]) => limitPackage)
        .map(([entity, limitPackage]) => ({ entity, limitPackage })),
      loginSteps: toJS(loginSteps)
        .filter(({ selected }) => selected)
        .map(({ loginConfigId, mandatory }) => ({ loginConfigId, mandatory })),
    };
  },
  /** The bank keeps the role as the address names it. */
  kept: (stored) => ({ ...stored, enterpriseRole: (stored as unknown as { role: string }).role }),
  rows: ({ enterpriseRole, limitPackages, loginSteps }) => [
    { label: nls.enterpriseRole, value: enterpriseRole },
    { heading: nls.limits },
    ...limitPackages.map(({ entity, limitPackage }) => ({ label: entity, value: limitPackage })),
    { heading: nls.steps },
    ...loginSteps.map(({ loginConfigId, mandatory }, at) => ({
      label: `${at + 1}`,
      value: mandatory ? `${nameOf(loginConfigId)} (${nls.mandatory})` : nameOf(loginConfigId),
    })),
  ],
  send: saveRules,
});
