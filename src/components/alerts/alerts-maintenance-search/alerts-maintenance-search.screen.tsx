/*
 * Lets staff search for alerts by id, name or type and open one in the alert-template component.
 * The fields write into the observable criteria, SearchPage gets those together with the reading
 * of fetchTemplates, and the rows it shows lead to open. The results outlive a visit to an alert,
 * so they are fetched again when the page is opened once more.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Help } from "@/framework/elements/api/display/help";
import { optionsOf } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { AlertTemplate } from "@/records/alerts";
import { type AlertCriteria, fetchTemplates } from "./model";
import { nls, pageTitle } from "./texts";

const { message_template: labels } = nls;

/**
 * The view model behind the page. Empty strings in the criteria stand for fields that aren't
 * filled in.
 */
const alertsMaintenance = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable<AlertCriteria>({ id: "", name: "", alertType: "" }),
    templates: reading(fetchTemplates),
    // Before the first search there is no value, so opening the page fetches nothing. A list
    // without matches is still a value and is fetched again too.
    opened() {
      if (this.templates.value) this.templates.retry(); // one of them may just have been changed
    },
    // Hands over just the id, so alert-template fetches the alert itself and doesn't depend on
    // what the list contains.
    open: ({ id }: AlertTemplate) => dashboard.loadComponent("alert-template", { id }),
    // Without an id, alert-template starts with an empty alert.
    create: () => dashboard.loadComponent("alert-template"),
  });

/** Searches for alerts, so that the bank's staff can edit their messages. */
export default screen(
  alertsMaintenance,
  ({ criteria, templates, open, create }) => (
    <Help topic="alerts-maintenance">
      <SearchPage
        label={labels.details}
        criteria={criteria}
        results={templates}
        onCreate={create}
        onOpen={open}
        columns={[
          { key: "id", label: labels.id },
          { key: "name", label: labels.name },
          { key: "description", label: labels.description },
          { key: "alertType", label: labels.alertType, options: optionsOf(nls.alertType) },
        ]}
      >
        <TextField label={labels.id} {...field(criteria, "id")} />
        <TextField label={labels.name} {...field(criteria, "name")} />
        <SelectField label={labels.alertType} options={optionsOf(nls.alertType)} {...field(criteria, "alertType")} />
      </SearchPage>
    </Help>
  ),
  { heading: pageTitle.maker },
);
