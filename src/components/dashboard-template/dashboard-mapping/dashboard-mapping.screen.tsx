import { Button, Text } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { format } from "@/framework/base-models/formatters";
import { useDashboard } from "@/framework/component";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { dependent } from "@/framework/elements/api/fields/dependent";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { MappingTarget } from "@/framework/elements/api/people/mapping-target";
import { clearTarget, newTarget } from "@/framework/elements/api/people/mapping-targets";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { DashboardClass, DashboardTemplate } from "@/records/dashboards";
import { fetchUserTypes } from "@/records/roles";
import { nls as generic } from "@/resources/nls/generic";
import { nls as types } from "../dashboard-types.texts";
import { fetchMappable } from "../dashboards";
import { nls } from "./texts";

interface Params {
  /** The template that is to be mapped, if it is known already. */
  template?: DashboardTemplate;
}

const fetchChoices = async (dashboardClass: string, userType: string) =>
  (await fetchMappable(dashboardClass, userType)).map((template) => ({
    value: template.dashboardId,
    label: format(nls.choice, template),
  }));

const dashboardMapping = ({ params: { template }, dashboard }: ComponentParams<Params>) => {
  const chosen = observable({
    dashboardClass: template?.dashboardClass ?? ("" as DashboardClass | ""),
    enterpriseRole: template?.enterpriseRole ?? "",
    dashboardId: template?.dashboardId ?? "",
  });
  return viewModel({
    target: newTarget(),
    chosen,
    choices: dependent(chosen, {
      dashboardClass: () => optionsOf(types.classes),
      enterpriseRole: fetchUserTypes,
      dashboardId: ({ enterpriseRole, dashboardClass }) => fetchChoices(dashboardClass, enterpriseRole),
    }),

    review() {
      const { mappedType, mappedValue } = this.target;
      const data = { dashboardId: chosen.dashboardId, mappedType, mappedValue: mappedValue.trim() };
      return dashboard.loadComponent("review-dashboard-mapping", { data });
    },
  });
};

/** Says that nothing was designed yet, and leads there. */
const NoTemplate = observer(() => {
  const dashboard = useDashboard();
  return (
    <div role="status">
      <Text mb="xs">{nls.none}</Text>
      <Button variant="default" onClick={() => dashboard.loadComponent("select-persona")}>
        {nls.design}
      </Button>
    </div>
  );
});

/** Gives a template to a user, a party, a segment, a type of user or a business unit. */
export default screen(
  dashboardMapping,
  (vm) => {
    const userTypes = vm.choices.field("enterpriseRole");
    const templates = vm.choices.field("dashboardId");
    const { enterpriseRole: userType } = vm.chosen;
    return (
      <FormPage submit={generic.common.review} onSubmit={vm.review}>
        <PageSection heading={nls.mapping} caption={nls.help}>
          <FormSection>
            <SelectField
              label={types.dashboardType}
              placeholder={nls.selectType}
              required={nls.incomplete}
              {...vm.choices.field("dashboardClass")}
            />
            <SelectField
              label={types.userType}
              required={nls.incomplete}
              {...userTypes}
              onChange={(chosen) => {
                userTypes.onChange(chosen);
                clearTarget(vm.target);
              }}
            />
            {userType && templates.options?.length === 0 ? (
              <NoTemplate />
            ) : (
              <SelectField label={nls.template} required={nls.incomplete} {...templates} />
            )}
            {vm.chosen.dashboardId && <MappingTarget target={vm.target} onlyEnabled userType={userType} />}
          </FormSection>
        </PageSection>
      </FormPage>
    );
  },
  { heading: nls.heading },
);
