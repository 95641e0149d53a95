/*
 * Lets a tester compose a merchant's payment request and send it to the bank in several forms. The
 * fields live in numbered slots, from which the request builders make the body. Submitting hands
 * over a payment and follows the bank's redirect, while verifying asks for the status of a
 * payment. Refusals end up in errors and status texts in answer, both shown below the fields.
 */
import { Alert, Button, Group } from "@mantine/core";
import { observable, runInAction } from "mobx";
import { format } from "@/base-models/formatters";
import { isSafeUrl } from "@/base-models/is-safe-url";
import { showMessages } from "@/base-models/messages";
import { FailedCall, type ServerMessage } from "@/base-models/request";
import { baseService } from "@/base-models/service-base";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { fromAddress, screen, viewModel } from "@/framework/screen";
import { rupee } from "@/resources/bank";
import { encryptedRequest, merchantNames, plainRequest, slotCount, verificationRequest } from "./request";
import { nls } from "./texts";

const contentType = "application/x-www-form-urlencoded";
/**
 * The merchant code is appended as the last part of the path.
 */
const entry = "/cz/v1/payments/externaltransfer/create/";

/**
 * Body of a response that turns a request down. The message is optional, since a body may be empty
 * or unreadable.
 */
interface Refused {
  message?: ServerMessage;
}
/**
 * One type for both outcomes of a verification, because a failed call can also carry the status of
 * a payment.
 */
type Verified = Refused & { refLinks?: { href: string }[]; paramForRU?: string };

/**
 * Every slot starts as an empty string, and the numbered entries then replace some of them. Slot
 * 7, the reference number, contains the current time, so that a new preset normally gets a new
 * reference.
 */
const preset = (): Record<string, string> => ({
  ...Object.fromEntries(Array.from({ length: slotCount }, (_, slot) => [slot, ""])),
  1: "KSBCL",
  7: `T${Date.now()}`,
  9: "100.00",
  10: rupee,
  11: "11.80",
});

const testMerchant = () =>
  viewModel({
    target: observable({ baseURL: "/pern", merchantName: "KSBCL" }),
    slots: observable(preset()),
    errors: [] as string[],
    answer: "",

    // JavaScript lists integer keys in ascending order, so the position in this array equals the
    // slot number: values[1] is the merchant code. A missing value becomes "", which keeps the
    // later positions in place.
    get values(): string[] {
      return Object.values(this.slots).map((value) => value ?? "");
    },
    // Copies the preset into the existing object instead of replacing it, as the fields are bound
    // to that object. The base address and merchant name are kept.
    clear() {
      Object.assign(this.slots, preset());
      this.errors = [];
      this.answer = "";
    },
    refuse({ message = {} }: Refused) {
      // Uses the list of validation errors if there is one, otherwise the message itself. Entries
      // without any text become [] and vanish in flatMap: [{ errorMessage: "a" }, { detail: "b" },
      // {}] gives ["a", "b"].
      this.errors = (message.validationError ?? [message]).flatMap(({ errorMessage, detail }) => errorMessage ?? detail ?? []);
      showMessages(null, [nls.failed]);
    },
    /** Sends the request as a merchant's page would. If the bank accepts it, the browser continues to the bank's login page. */
    async submit(body: string, method: "POST" | "GET"): Promise<void> {
      // Removes the errors of the previous attempt, so that they aren't taken for the result of
      // this one.
      this.errors = [];
      // With the preset values this gives "/pern/cz/v1/payments/externaltransfer/create/KSBCL".
      // The code is encoded because a tester may type characters such as "/", which would change
      // the path.
      const address = `${this.target.baseURL}${entry}${encodeURIComponent(this.values[1]!)}`;
      // The same composed text travels as the body of a POST or as the query of a GET.
      const response =
        method === "POST"
          ? await fetch(address, { method, body, headers: { "Content-type": contentType } })
          : await fetch(`${address}?${body}`, { headers: { "Content-type": contentType } });
      // By now fetch has followed the redirect, and response.url is the address where it ended.
      // The page itself hasn't moved yet, so the browser is sent there.
      if (response.ok && response.redirected) return location.assign(response.url);
      if (response.status === 400) {
        // A body that isn't JSON becomes {}, so the user still sees the general failure message,
        // only without details.
        const refused: Refused = await response.json().catch(() => ({}));
        runInAction(() => this.refuse(refused));
      }
      if (response.status === 503) this.errors = [format(nls.status, { status: response.status })];
    },
    // Asks for the status of a payment. Both a successful answer and a failed call that describes
    // a payment go to follow, while a plain refusal goes to refuse.
    async verify(data: string, method: "POST" | "GET"): Promise<void> {
      this.errors = [];
      this.answer = "";
      // The service's own message is switched off because refuse shows one.
      const request = {
        version: "cz/v1",
        showMessage: false,
        repeatable: true,
        contentType,
        beforeSend() {}, // omits the app's own headers, which a merchant doesn't send
      } as const;
      /** The data is sent exactly as the merchant has composed it. */
      const url = "payments/externaltransfer/verify/{code}";
      const code = this.values[1]!;
      try {
        // For GET, the data is appended to the url template, and the cast restores the literal
        // type that the concatenation loses.
        const answer: Verified =
          method === "POST"
            ? await baseService.add({ ...request, url, data }, { code })
            : await baseService.fetch({ ...request, url: `${url}?${data}` as typeof url }, { code });
        this.follow(answer);
      } catch (failed) {
        // Errors other than a failed call are passed on, so that they aren't mistaken for an
        // answer of the bank.
        if (!(failed instanceof FailedCall)) throw failed;
        // Without a JSON body this is {}, which has neither a link nor a status text.
        const answer = (failed.responseJSON ?? {}) as Verified;
        // This must come before the check for 400, or a failed payment reported with that status
        // would be shown as a refused request.
        if (answer.refLinks || answer.paramForRU)
          this.follow(answer); // the response describes a failed payment
        else if (failed.status === 400) this.refuse(answer);
      }
    },
    /** Opens the merchant's page if the response contains its address. Otherwise, the response is shown as text. */
    follow({ refLinks, paramForRU = "" }: Verified) {
      // Only the first link counts. A missing or empty list gives undefined, and the text is shown
      // instead.
      const address = refLinks?.[0]?.href;
      // The address comes from a response, so it's opened only if isSafeUrl accepts it. If
      // paramForRU is missing as well, the answer is "" and its section stays hidden.
      if (address && isSafeUrl(address)) location.assign(address);
      else this.answer = paramForRU;
    },
  });

/** Acts as a merchant, to test how payments are handed to the bank. */
export default fromAddress(
  {},
  screen(
    testMerchant,
    (vm) => {
      // The values are read once per rendering, and the callbacks below use that array.
      const { target, slots, values } = vm;
      // Labels and calls of the additional buttons. A body is built only when its button is
      // pressed. As the tests show, verificationRequest leaves out encData when given 2, and
      // starts with encData and pid when given 0.
      const further: [string, () => Promise<void>][] = [
        [nls.submitGet, () => vm.submit(plainRequest(target.merchantName, values), "GET")],
        [nls.submitEncrypted, () => vm.submit(encryptedRequest(values), "POST")],
        [nls.submitEncryptedGet, () => vm.submit(encryptedRequest(values), "GET")],
        [nls.dualEncrypted, () => vm.verify(encryptedRequest(values), "POST")],
        [nls.dualEncryptedGet, () => vm.verify(encryptedRequest(values), "GET")],
        [nls.dualPlain, () => vm.verify(verificationRequest(values, 2), "POST")],
        [nls.dualPlainGet, () => vm.verify(verificationRequest(values, 0), "GET")],
      ];
      // Slots from 16 on are numbered fields. Slot 16 has at = 0 and becomes free field 1, slot 44
      // has at = 28 and becomes free field 29. From slot 45 on they are date fields, counted from
      // 1 again.
      return (
        <FormPage
          submit={nls.submit}
          onSubmit={() => vm.submit(plainRequest(target.merchantName, values), "POST")}
          onCancel={null}
          more={
            <Group>
              {further.map(([label, call]) => (
                <CallButton key={label} variant="default" onClick={call}>
                  {label}
                </CallButton>
              ))}
              <Button variant="subtle" onClick={vm.clear}>
                {nls.clear}
              </Button>
            </Group>
          }
        >
          <FormSection>
            <TextField label={nls.baseURL} required {...field(target, "baseURL")} />
            <SelectField
              label={nls.merchantName}
              required
              options={merchantNames.map((name) => ({ value: name, label: name }))}
              {...field(target, "merchantName")}
            />
            <TextField label={nls.encData} {...field(slots, "0")} />
            <TextField label={nls.merchantCode} required {...field(slots, "1")} />
          </FormSection>
          <FormSection heading={nls.request}>
            {Object.entries(nls.fields).map(([slot, label]) => (
              <TextField key={slot} label={label} {...field(slots, slot)} />
            ))}
          </FormSection>
          <FormSection heading={nls.freeFields}>
            {Object.keys(slots)
              .slice(16)
              .map((slot, at) => (
                <TextField
                  key={slot}
                  label={at < 29 ? format(nls.freeField, { number: at + 1 }) : format(nls.dateField, { number: at - 28 })}
                  {...field(slots, slot)}
                />
              ))}
          </FormSection>
          {/* Close to the buttons, so that the user sees it after pressing one. */}
          {vm.errors.map((error) => (
            <Alert key={error} color="red">
              {error}
            </Alert>
          ))}
          {vm.answer && (
            <PageSection heading={nls.answer}>
              <output>{vm.answer}</output>
            </PageSection>
          )}
        </FormPage>
      );
    },
    { heading: nls.header },
  ),
);
