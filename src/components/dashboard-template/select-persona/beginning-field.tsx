import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import type { UserType } from "@/records/users";
import { nls } from "./texts";
import type { Persona } from "./view-model";

/** The choice of a page that the new design starts with. Without one, the design is empty. */
export const BeginningField = observer(({ vm: { chosen, beginnings } }: { vm: Persona }) => {
  const { enterpriseRole, dashboardClass, dashboardClassValue } = chosen;
  const module = dashboardClass === "MODULE" ? dashboardClassValue : undefined;
  useEffect(() => {
    beginnings.clear();
    if (!enterpriseRole) return;
    beginnings.read(enterpriseRole as UserType, module).then(() => {
      const offered = beginnings.value?.some(({ value }) => value === chosen.beginning);
      if (offered === false) chosen.beginning = ""; // the page isn't available for the new choice
    });
  }, [beginnings, chosen, enterpriseRole, module]);
  return (
    <SelectField
      label={nls.beginWith}
      placeholder={nls.nothing}
      disabled={!enterpriseRole}
      options={enterpriseRole ? beginnings : []}
      {...field(chosen, "beginning")}
    />
  );
});
