/*
 * Shows a bank's dashboard templates for one type of user at a time, next to a second tab with
 * their mappings. Opening the screen starts two readings at once: the types of users, and the
 * templates for the type in `chosen`. When the types arrive, they may move that choice and start
 * the templates again. Changing the field reads them again too. The rows then pass through the
 * search box into the table, whose actions open, apply or map a template.
 */
import { Stack } from "@mantine/core";
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Component } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { SearchBox } from "@/framework/elements/api/display/search-box";
import { Table } from "@/framework/elements/api/display/table";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { DashboardTemplate } from "@/records/dashboards";
import { fetchUserTypes, firstUserType } from "@/records/roles";
import { nls as types } from "../dashboard-types.texts";
import { applyTemplate, fetchTemplates, purposeOf } from "../dashboards";
import { nls as outcomes } from "../view-dashboard-design/texts";
import { nls } from "./texts";

/**
 * The IDs must match what the screen compares with `vm.area`: "mapping" shows the list of
 * mappings, and any other value shows the templates.
 */
const areas = [
  { id: "design", label: nls.design },
  { id: "mapping", label: nls.mapping },
];

/** Reads the templates for a type of user, each with a text for what it was designed for. */
const fetchRows = async (userType: string) =>
  Promise.all((await fetchTemplates(userType)).map(async (template) => ({ ...template, purpose: await purposeOf(template) })));

/**
 * Both the initial choice and the preference given to `firstUserType`. It also serves as the mark
 * of a choice that hasn't been changed yet.
 */
const usual = "retailuser";

const templateList = ({ dashboard }: ComponentParams) => {
  // Kept in an object of its own, so that the field can be bound to `userType` and the templates
  // can be read for its current value.
  const chosen = observable({ userType: usual as string });
  const vm = viewModel({
    area: "design",
    userTypes: reading(fetchUserTypes, (types): void => {
      // Runs with the types of users, by which time the templates for the usual type have already
      // been requested by `opened`.
      const first = firstUserType(types, usual);
      // A choice that the user has made in the meantime must not be overwritten. If the first type
      // is the usual one, the templates requested at the start are the right ones, and a second
      // reading would be a waste.
      if (chosen.userType !== usual || first === usual) return;
      chosen.userType = first;
      // The templates requested by `opened` were for the usual type, so they have to be read again
      // for the new one.
      vm.read();
    }),
    chosen,
    templates: reading(fetchRows),

    // Neither reading waits for the other. In the usual case the table therefore doesn't have to
    // wait for the list of user types.
    opened() {
      this.userTypes.read();
      this.read();
    },
    // Reads the templates for the type chosen at this moment, so a new choice has to be stored
    // before this is called.
    read() {
      this.templates.read(this.chosen.userType);
    },
    // Passes on only the ID: the next screen reads the template itself, and would show the user's
    // own home page if the ID were empty.
    view({ dashboardId }: DashboardTemplate) {
      return dashboard.loadComponent("view-dashboard-design", { dashboardId });
    },
    // Unlike `view`, this hands over the whole row, including the `purpose` that was added for the
    // table.
    map(template: DashboardTemplate) {
      return dashboard.loadComponent("dashboard-mapping", { template });
    },
  });
  return vm;
};

/** The dashboards that the bank's staff have designed, and their mappings. */
export default screen(
  templateList,
  (vm) => (
    <NavBar label={nls.areas} options={areas} {...field(vm, "area")}>
      {vm.area === "mapping" ? (
        <Component name="dashboard-mapping-list" />
      ) : (
        <Stack gap="md">
          <PageSection
            heading={nls.build}
            caption={nls.buildHelp}
            aside={<ScreenButton to="select-persona">{nls.designDashboard}</ScreenButton>}
          >
            <FormSection>
              <SelectField label={types.userType} required options={vm.userTypes} {...field(vm.chosen, "userType", vm.read)} />
            </FormSection>
          </PageSection>
          <div>
            <SearchBox rows={vm.templates} searchFields={["dashboardName"]} searchBy={types.templateName} prompt={nls.search}>
              {(rows) => (
                <Table
                  label={nls.table}
                  rows={rows}
                  columns={[
                    { key: "dashboardId", label: nls.columns.dashboardId },
                    { key: "dashboardName", label: nls.columns.dashboardName, rowHeader: true },
                    { key: "dashboardDescription", label: nls.columns.dashboardDescription },
                    { key: "dashboardClass", label: nls.columns.type, value: ({ dashboardClass }) => types.classNames[dashboardClass] },
                    { key: "purpose", label: nls.columns.value },
                    { key: "creationDate", label: nls.columns.creationDate },
                  ]}
                  order={{ key: "creationDate", descending: true }}
                  onOpen={vm.view}
                  actions={(template) => [
                    { label: nls.view, onClick: () => vm.view(template) },
                    {
                      label: nls.apply,
                      heading: nls.setDefault,
                      question: nls.confirmApply,
                      transactionName: outcomes.transactions.DB_M_ADB,
                      // Only the ID is passed on. The type of user chosen above merely filters the
                      // list and has no influence on whom the template is applied to here.
                      onClick: () => applyTemplate(template.dashboardId),
                    },
                    { label: nls.map, onClick: () => vm.map(template) },
                  ]}
                />
              )}
            </SearchBox>
          </div>
        </Stack>
      )}
    </NavBar>
  ),
  { heading: types.title },
);
