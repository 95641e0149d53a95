/*
 * Renders the form that starts a new template, with its fields bound to the view model's `chosen`
 * record. The second section appears once a dashboard class is chosen, and its heading and label
 * follow that class. Submitting calls the view model's `design`, which opens the design step with
 * these choices.
 */
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import type { DashboardClass } from "@/records/dashboards";
import { nls as types } from "../dashboard-types.texts";
import { TemplateName } from "../template-name";
import { BeginningField } from "./beginning-field";
import { nls } from "./texts";
import { persona } from "./view-model";

/**
 * Keyed by the full `DashboardClass` type, so a class added there doesn't compile until it has a
 * heading here.
 */
const headings: Record<DashboardClass, string> = {
  SEGMENT: nls.segment,
  APPLICATION_ROLE: nls.role,
  MODULE: types.classes.MODULE,
  USER_TYPE: nls.userType,
};

/** The first step to a new template: its name, and for whom it is. */
export default screen(
  persona,
  (vm) => {
    // Empty until a type is chosen, which hides the second section. USER_TYPE has no further
    // choice, so its value field is left out and `design` uses the user type instead.
    const { dashboardClass } = vm.chosen;
    return (
      <FormPage sendsNothing submit={nls.design} onSubmit={vm.design}>
        <FormSection heading={nls.creation}>
          <TemplateName {...field(vm.chosen, "dashboardName")} />
          <TextField label={types.description} maxLength={100} {...field(vm.chosen, "dashboardDescription")} />
          <SelectField label={types.userType} required {...vm.choices.field("enterpriseRole")} />
          <SelectField label={types.dashboardType} required={nls.noType} {...vm.choices.field("dashboardClass")} />
        </FormSection>
        {dashboardClass && (
          <FormSection heading={headings[dashboardClass]}>
            {dashboardClass !== "USER_TYPE" && (
              <SelectField
                label={dashboardClass === "MODULE" ? nls.selectModule : types.classNames[dashboardClass]}
                empty={nls.noModules}
                required
                {...vm.choices.field("dashboardClassValue")}
              />
            )}
            <BeginningField vm={vm} />
          </FormSection>
        )}
      </FormPage>
    );
  },
  { heading: types.title },
);
