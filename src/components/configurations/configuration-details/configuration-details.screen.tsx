/*
 * Offers two independent forms, one to test the connection to a gateway and one for a mail server.
 * Each keeps its entries in its own observable object, and both share one `result`. Submitting
 * sends the entries of that form, and a dialog shows the outcome until it is closed.
 */
import { observable, toJS } from "mobx";
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { getValidator } from "@/base-models/validations";
import { InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { screen, viewModel } from "@/framework/screen";
import { port } from "../port";
import { nls } from "./texts";

/** Checks whether the bank's server can reach a gateway, or a mail server that accepts an e-mail from it. */
const test = (kind: "gateway" | "email", connection: object): Promise<Answer<{ reachable: boolean }>> =>
  baseService.add({ url: "configurations/connections/{kind}", body: connection }, { kind });

/**
 * The keys `gateway` and `email` are also the kinds of test, so `this[kind]` finds the entries
 * that belong to the request. Renaming one means renaming both.
 */
const configurationDetails = () =>
  viewModel({
    gateway: observable({ ip: "", port: "" }),
    email: observable({ host: "", port: "", from: "", to: "" }),
    result: "",

    async test(kind: "gateway" | "email") {
      // Without `this`, `test` is the function at the top of the module and not this method.
      // `toJS` turns the observable entries into a plain object for the request.
      const { reachable } = await test(kind, toJS(this[kind]));
      // An unreachable server is an ordinary answer and not a failed request. If the request
      // itself fails, this line isn't reached and `result` keeps its value.
      this.result = reachable ? nls.successful : nls.unreachable;
    },
    // The dialog is drawn while `result` isn't empty, so clearing the text closes it.
    noted() {
      this.result = "";
    },
  });

/** Tests connections to a gateway and a mail server. */
export default screen(
  configurationDetails,
  (vm) => (
    <>
      <FormPage submit={nls.testHost} onCancel={null} onSubmit={() => vm.test("gateway")}>
        <FormSection heading={nls.gateway}>
          <TextField label={nls.ip} required={nls.enterGateway} {...field(vm.gateway, "ip")} />
          <TextField label={nls.port} required={nls.enterGateway} validator={port} inputMode="numeric" {...field(vm.gateway, "port")} />
        </FormSection>
      </FormPage>
      <FormPage submit={nls.testEmail} onCancel={null} onSubmit={() => vm.test("email")}>
        <FormSection heading={nls.email}>
          <TextField label={nls.hostName} required={nls.enterEmail} {...field(vm.email, "host")} />
          <TextField label={nls.port} required={nls.enterEmail} validator={port} inputMode="numeric" {...field(vm.email, "port")} />
          <TextField label={nls.from} required={nls.enterEmail} validator={getValidator("EMAIL")} {...field(vm.email, "from")} />
          <TextField label={nls.to} required={nls.enterEmail} validator={getValidator("EMAIL")} {...field(vm.email, "to")} />
        </FormSection>
      </FormPage>
      {vm.result && (
        <InfoDialog title={nls.result} onClose={vm.noted}>
          {vm.result}
        </InfoDialog>
      )}
    </>
  ),
  { heading: nls.header },
);
