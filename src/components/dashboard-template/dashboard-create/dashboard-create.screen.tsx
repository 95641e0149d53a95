import { Component } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen } from "@/framework/screen";
import { nls as types } from "../dashboard-types.texts";
import { SizeBar } from "../size-bar";
import { TemplateName } from "../template-name";
import { nls } from "./texts";
import { workspace } from "./view-model";

/** The dashboard designer, with a design for each screen size. The bank's staff create templates with it, and users their own home page. */
export default screen(workspace, (vm) => (
  <Loaded reading={vm.start}>
    {() => (
      <FormPage sendsNothing submit={nls.preview} onSubmit={vm.preview}>
        {vm.isTemplate && (
          <FormSection>
            <TemplateName {...field(vm.names, "dashboardName")} />
            <TextField label={types.description} maxLength={100} {...field(vm.names, "dashboardDescription")} />
          </FormSection>
        )}
        <SizeBar value={vm.size} onChange={vm.show}>
          <Component name="design-dashboard" rootModel={vm} />
        </SizeBar>
      </FormPage>
    )}
  </Loaded>
));
