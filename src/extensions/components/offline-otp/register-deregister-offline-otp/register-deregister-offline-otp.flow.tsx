import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./texts";

const choices = [
  { value: "Register", label: nls.Register },
  { value: "Deregister", label: nls.Deregister },
] as const;
type Choice = (typeof choices)[number]["value"];

/** With what the customer makes the app show codes. */
interface Registration {
  referenceNumber?: string;
  accountActivationCode?: string;
  accountExpireDate?: string;
  customerId?: string;
}

const send = <Name extends "register" | "deRegister" | "read", Sent extends object = never>(
  resource: Name,
  body?: Sent,
): Promise<Answer<Registration>> =>
  baseService.add<Registration>({
    url: `offlineotp/${resource}` as const,
    version: "cz/v1",
    readOnly: resource === "read",
    body,
  });

const registrationRows = ({ referenceNumber, accountActivationCode, accountExpireDate, customerId }: Registration) => [
  { label: nls.token, value: referenceNumber },
  { label: nls.accountActivationCode, value: accountActivationCode },
  { label: nls.accountExpireDate, value: accountExpireDate },
  { label: nls.customerId, value: customerId },
];

/** The app that shows one-time passwords without a network. */
export default flow({
  transactionName: nls.headerName,
  banner: nls.reviewMessageParty,
  buttons: { confirm: nls.confirm },

  initialValues: () => ({ regderegvalue: undefined as Choice | undefined, registration: {} as Registration }),
  async opened(entered) {
    entered.registration = await send("read");
    entered.regderegvalue ??= entered.registration.accountActivationCode ? "Deregister" : "Register"; // what is left to ask for
  },
  fields: (entered) => (
    <>
      {/* Whoever hasn't set the app up yet needs it still. */}
      {entered.registration.accountActivationCode && (
        <PageSection>
          <Rows rows={registrationRows(entered.registration)} />
        </PageSection>
      )}
      <FormSection heading={nls.labelreg} help={nls.confirmMsg}>
        <RadioField label={nls.select} required options={choices} {...field(entered, "regderegvalue")} />
      </FormSection>
    </>
  ),
  request: ({ regderegvalue }) => ({ regderegvalue: regderegvalue! }),
  rows: ({ regderegvalue }) => [{ label: nls.labelreg, value: regderegvalue, options: choices }],
  send: (request) => send(request.regderegvalue === "Register" ? "register" : "deRegister", request),
  confirmation: (registration, { regderegvalue }) => ({
    confirmScreenDetails: registrationRows(registration),
    template: "confirm-screen/offline-reg-dereg",
    customFields: { next: regderegvalue === "Deregister" ? [nls.deregConfirmMessage] : [nls.custIdMessage, nls.confirmMsg1] },
  }),
});
