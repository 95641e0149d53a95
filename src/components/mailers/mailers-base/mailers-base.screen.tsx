/*
 * Searches the mailers by code and description, and opens a result in the "view" component, which
 * is also used to create one. The criteria are observable because the fields write into them and
 * the search reads them. The results live in a reading, which is repeated when the user comes
 * back.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { Help } from "@/framework/elements/api/display/help";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { SearchPage } from "@/framework/elements/api/forms/search-page";
import { type ComponentParams, screen, viewModel } from "@/framework/screen";
import type { Mailer } from "@/records/mailers";
import { nls } from "../mailer.texts";
import { fetchMailers } from "../model";

const { fieldname, headers } = nls;

const mailersBase = ({ dashboard }: ComponentParams) =>
  viewModel({
    criteria: observable({ code: "", description: "" }),
    mailers: reading(fetchMailers),
    // Before the first search the reading has no value, so opening the page requests nothing.
    // After a search, coming back repeats it, so that an edited or deleted mailer isn't shown in
    // its old state.
    opened() {
      if (this.mailers.value) this.mailers.retry(); // one of them may just have been changed
    },
    // The view takes the ID as a plain string, whereas a mailer wraps it in an object.
    open: ({ messageId }: Mailer) => dashboard.loadComponent("view", { messageId: messageId!.value }),
  });

/** Lets staff search the mailers: messages from the bank to many users at once. */
export default screen(
  mailersBase,
  ({ criteria, mailers, open }) => (
    <Help topic="mailers">
      <SearchPage
        label={headers.heading}
        criteria={criteria}
        results={mailers}
        creates="view"
        onOpen={open}
        columns={[
          { key: "code", label: fieldname.mailerId },
          { key: "description", label: fieldname.mailerName, value: ({ description }) => description || "-" },
          { key: "activationDate", label: fieldname.sendDate },
          { key: "expiryDate", label: fieldname.expiryDate },
        ]}
      >
        <TextField label={fieldname.mailerId} {...field(criteria, "code")} />
        <TextField label={fieldname.mailerName} {...field(criteria, "description")} />
      </SearchPage>
    </Help>
  ),
  { heading: headers.heading },
);
