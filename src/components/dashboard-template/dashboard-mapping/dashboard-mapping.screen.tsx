/*
 * Lets the user choose a target and a dashboard template, then passes the pair on to a review
 * screen. The target and the chosen class together decide which templates can be selected: the
 * view model derives a type of user from them, and the Template component reads the matching list
 * whenever the class or that type changes. Nothing is saved here, as the review screen receives
 * the data as parameters.
 */
import { Text } from "@mantine/core";
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { reading } from "@/base-models/calls/reading";
import { format } from "@/base-models/formatters";
import { DisableSubmit } from "@/framework/elements/api/calls/loaded";
import { optionsOf } from "@/framework/elements/api/display/options";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { MappingTarget } from "@/framework/elements/api/people/mapping-target";
import { newTarget } from "@/framework/elements/api/people/mapping-targets";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { DashboardClass, DashboardTemplate } from "@/records/dashboards";
import { fetchUserTypes } from "@/records/roles";
import { nls as generic } from "@/resources/nls/generic";
import { nls as types } from "../dashboard-types.texts";
import { fetchMappable } from "../dashboards";
import { nls } from "./texts";

interface Params {
  /** The template to map, if it's already known. */
  template?: DashboardTemplate;
}

/**
 * Turns the templates into options. The ID is the value that gets mapped, and it's also part of
 * the label, so templates with the same name can be told apart.
 */
const fetchChoices = async (dashboardClass: string, userType: string) =>
  (await fetchMappable(dashboardClass, userType)).map((template) => ({
    value: template.dashboardId,
    label: format(nls.choice, template),
  }));

/**
 * A template passed in fills the class, type of user and ID in advance. Otherwise all three start
 * empty, which the code below treats as not chosen.
 */
const dashboardMapping = ({ params: { template }, dashboard }: ComponentParams<Params>) =>
  viewModel({
    target: newTarget(),
    chosen: observable({
      dashboardClass: template?.dashboardClass ?? ("" as DashboardClass | ""),
      enterpriseRole: template?.enterpriseRole ?? "",
      dashboardId: template?.dashboardId ?? "",
    }),
    userTypes: reading(fetchUserTypes),
    templates: reading(fetchChoices),

    /** True if the user has to choose a type of user. Segments and types of users already determine it. */
    get asksUserType() {
      return this.target.mappedType !== "ROLE" && this.target.mappedType !== "SEGMENT";
    },
    get userType() {
      const { mappedType, mappedValue, userType } = this.target;
      // For a USER target, the type comes from the form's own field. For a ROLE target, the mapped
      // value is itself the type of user, so "corporateuser" there is used directly. For a
      // SEGMENT, the target supplies it.
      if (this.asksUserType) return this.chosen.enterpriseRole;
      return mappedType === "ROLE" ? mappedValue : userType;
    },
    review() {
      const { mappedType, mappedValue } = this.target;
      // Spaces around the value are removed only in the data for the review, and the target keeps
      // what was entered.
      const data = { dashboardId: this.chosen.dashboardId, mappedType, mappedValue: mappedValue.trim() };
      return dashboard.loadComponent("review-dashboard-mapping", { data });
    },
  });

/** Tells the user that there is no template yet, with a link to design one. */
const NoTemplate = () => (
  <div role="status">
    <DisableSubmit />
    <Text mb="xs">{nls.none}</Text>
    <ScreenButton variant="default" to="select-persona">
      {nls.design}
    </ScreenButton>
  </div>
);

/** The choice of a template of the chosen class, for one type of user. */
const Template = observer(({ vm: { chosen, templates, userType } }: { vm: ReturnType<typeof dashboardMapping> }) => {
  // Read during rendering, so that the observer notices a new class. A read inside the effect
  // alone wouldn't cause another render.
  const { dashboardClass } = chosen;
  useEffect(() => {
    // Both values are needed for a reading. If either becomes empty, the list is cleared, so that
    // options for an earlier combination don't remain.
    if (dashboardClass && userType) templates.read(dashboardClass, userType);
    else templates.clear();
  }, [templates, dashboardClass, userType]);
  // Only a finished reading without results counts as none. While there is no value, the
  // comparison is with undefined, and the field below is shown instead.
  if (templates.value?.length === 0) return <NoTemplate />;
  return (
    <SelectField
      label={nls.template}
      required={nls.incomplete}
      disabled={!dashboardClass || !userType}
      options={dashboardClass && userType ? templates : []}
      {...field(chosen, "dashboardId")}
    />
  );
});

/** Maps a template to a user, a party, a segment, a type of user or a business unit. */
export default screen(
  dashboardMapping,
  (vm) => (
    <FormPage submit={generic.common.review} onSubmit={vm.review}>
      <PageSection heading={nls.mapping} caption={nls.help}>
        <FormSection>
          <MappingTarget target={vm.target} onlyEnabled />
          <SelectField
            label={types.dashboardType}
            placeholder={nls.selectType}
            required={nls.incomplete}
            options={optionsOf(types.classes)}
            {...field(vm.chosen, "dashboardClass")}
          />
          {vm.asksUserType && (
            <SelectField label={types.userType} required={nls.incomplete} options={vm.userTypes} {...field(vm.chosen, "enterpriseRole")} />
          )}
          <Template vm={vm} />
        </FormSection>
      </PageSection>
    </FormPage>
  ),
  { heading: nls.heading, reads: "userTypes" },
);
