/*
 * Lets a customer register the offline password app or deregister it. On opening, the current
 * registration is read; an activation code in it decides which choice is preselected and whether
 * the details are shown above the form. The choice then becomes the request, which goes to one of
 * two resources, and the answer to that call fills the confirmation.
 */
import type { Answer } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { flow } from "@/framework/elements/api/forms/flow";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls } from "./texts";

/**
 * `value` is sent and `label` is shown. `as const` keeps the values as literals, from which Choice
 * is derived.
 */
const choices = [
  { value: "Register", label: nls.Register },
  { value: "Deregister", label: nls.Deregister },
] as const;
type Choice = (typeof choices)[number]["value"];

/** The details with which the customer activates the app. */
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

/** Registers or deregisters the app that shows one-time passwords without a network. */
export default flow({
  transactionName: nls.headerName,
  banner: nls.reviewMessageParty,
  buttons: { confirm: nls.confirm },

  // The empty registration lets `fields` look for an activation code before the answer to `read`
  // has arrived.
  initialValues: () => ({ regderegvalue: undefined as Choice | undefined, registration: {} as Registration }),
  // A choice that is already set stays as it is, because `??=` only fills in a missing one.
  async opened(entered) {
    entered.registration = await send("read");
    // Preselects what the customer hasn't done yet.
    entered.regderegvalue ??= entered.registration.accountActivationCode ? "Deregister" : "Register";
  },
  fields: (entered) => (
    <>
      {/* A customer who hasn't activated the app yet still needs these. */}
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
  // The assertion relies on the required radio field having been filled in.
  request: ({ regderegvalue }) => ({ regderegvalue: regderegvalue! }),
  rows: ({ regderegvalue }) => [{ label: nls.labelreg, value: regderegvalue, options: choices }],
  // The resource is spelled `deRegister` but the choice `Deregister`, so the path can't be built
  // from the value.
  send: (request) => send(request.regderegvalue === "Register" ? "register" : "deRegister", request),
  // `registration` is the answer to the call just made, not the one read on opening.
  confirmation: (registration, { regderegvalue }) => ({
    confirmScreenDetails: registrationRows(registration),
    template: "confirm-screen/offline-reg-dereg",
    customFields: { next: regderegvalue === "Deregister" ? [nls.deregConfirmMessage] : [nls.custIdMessage, nls.confirmMsg1] },
  }),
});
