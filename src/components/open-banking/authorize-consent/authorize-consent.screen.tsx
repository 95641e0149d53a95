/*
 * Asks a customer whether an external application may use their accounts or take a payment from
 * one of them. The address supplies the consent's id and the application's state; with both, the
 * view model reads the request, and the form shows either a single choice for a payment or a
 * multiple choice for account access. Granting and refusing both end in goOn, which returns the
 * customer to the application or, without an address, leaves a closing note in place of the form.
 */
import { observable } from "mobx";
import { reading } from "@/base-models/calls/reading";
import { format, formatDate } from "@/base-models/formatters";
import { showMessages } from "@/base-models/messages";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { Rows } from "@/framework/elements/api/display/rows";
import { CheckboxGroup } from "@/framework/elements/api/fields/checkbox-group";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { type ComponentParams, fromAddress, screen, viewModel } from "@/framework/screen";
import { type Account, productName } from "@/records/accounts";
import { type ConsentRequest, type Decided, denyConsent, fetchConsentRequest, postAccounts } from "./model";
import { nls } from "./texts";

const { heading, ConsentAuthorization: texts } = nls;

interface Params {
  consentId?: string;
  /** The application recognises its own request by this value, which is returned to it. */
  state?: string;
}

/** Returns to the application, but only over HTTPS or within this site. Otherwise shows a message. */
function leave(redirectURI: string): void {
  // A relative address is resolved against this site, so "/done" stays here. An address that can't
  // be parsed throws.
  const { protocol, origin, href } = new URL(redirectURI, location.origin);
  // The second condition admits this site even where it runs over plain HTTP. An address such as
  // "javascript:alert(1)" meets neither condition, as its protocol and origin both differ.
  if (protocol === "https:" || origin === location.origin) location.assign(href);
  else showMessages(null, [nls.unsafe]);
}

/**
 * The value sent to the bank is the account's internal one, whereas the label shows its display
 * form. The nickname steps in if the product has no name.
 */
const optionOf = ({ id, accountNickname, ...account }: Account) => ({
  value: id.value,
  label: format(nls.accountValue, { accountType: productName(account) ?? accountNickname ?? "", accountNumber: id.displayValue }),
});

/**
 * Missing parameters become empty texts, which makes complete false and leads to the message about
 * an incomplete address instead of the form.
 */
const authorizeConsent = ({ params: { consentId = "", state = "" }, dashboard }: ComponentParams<Params>) =>
  viewModel({
    complete: !!consentId && !!state,
    /** The accounts that the customer has chosen. None is preselected. */
    chosen: observable({ accounts: [] as string[], account: "" }),
    /** True if the customer has decided, and the bank hasn't returned an address at which they continue. */
    stays: false,
    request: reading(
      (): Promise<ConsentRequest> => fetchConsentRequest(consentId),
      ({ payment }) => {
        // The screen opens with the heading for account access, as the kind of consent is known
        // only once the request has been read.
        dashboard.headerName = payment ? heading.PaymentConsentAuthorization : heading.AccountConsentAuthorization;
      },
    ),
    // Without both parameters nothing is requested from the bank.
    opened() {
      if (this.complete) this.request.read();
    },
    // Sends the state along with the choice. If the call fails, goOn isn't reached, so the
    // customer stays on the form and keeps their choice.
    async grant() {
      // A payment has exactly one account, but the call takes a list in both cases. The spread
      // turns the observable list into a plain array. The request has a value here, as the form
      // that calls this method is shown only after loading.
      const accounts = this.request.value!.payment ? [this.chosen.account] : [...this.chosen.accounts];
      this.goOn(await postAccounts({ consentId, accounts }, state));
    },
    // Needs no chosen account, which is why it hangs on a button of its own and not on submitting
    // the form, where a choice is required. Only the consent's id is sent.
    async refuse() {
      this.goOn(await denyConsent(consentId));
    },
    // Setting stays replaces the whole form with a note, so the customer can't decide a second
    // time. With an address, stays remains false, even if leave refuses to go there and shows its
    // message.
    goOn({ redirectURI }: Decided) {
      if (redirectURI) leave(redirectURI);
      else this.stays = true;
    },
  });

/**
 * Lets customers decide what the external application that has sent them here may do. Its `state` can contain any printable ASCII
 * character.
 */
export default fromAddress(
  { consentId: /[\w-]{1,64}/, state: /[ -~]{1,2048}/ },
  screen(
    authorizeConsent,
    ({ complete, request, chosen, stays, grant, refuse }) =>
      stays ? (
        <p role="status">{nls.kept}</p>
      ) : complete ? (
        <Loaded reading={request}>
          {({ touchPointName = nls.application, validUntil, payment, accounts }) => (
            <FormPage
              submit={nls.grant}
              onSubmit={grant}
              onCancel={null}
              more={
                <CallButton variant="default" size="md" onClick={refuse}>
                  {nls.refuse}
                </CallButton>
              }
            >
              {payment ? (
                <>
                  <PageSection>
                    <p>{texts.selectDetail}</p>
                    <Rows
                      rows={[
                        { label: nls.askedBy, value: touchPointName },
                        { label: nls.merchantName, value: payment.merchantName },
                        { label: nls.amount, value: payment.amount },
                        { label: nls.paymentReference, value: payment.paymentReference },
                        { label: nls.sortCode, value: payment.sortCode },
                      ]}
                    />
                  </PageSection>
                  <FormSection>
                    <RadioField label={texts.SelectDebitorAccount} options={(accounts ?? []).map(optionOf)} {...field(chosen, "account")} />
                  </FormSection>
                </>
              ) : (
                <FormSection>
                  <CheckboxGroup
                    label={format(texts.Selectandconfirmaccounts, { touchPointName })}
                    required
                    options={(accounts ?? []).map(optionOf)}
                    {...field(chosen, "accounts")}
                  />
                  {validUntil && (
                    <small>
                      {format(nls.validUntil, { touchPointName, validUntilDate: format(nls.date, { date: formatDate(validUntil) }) })}
                    </small>
                  )}
                </FormSection>
              )}
            </FormPage>
          )}
        </Loaded>
      ) : (
        <p role="alert">{nls.incomplete}</p>
      ),
    { heading: heading.AccountConsentAuthorization },
  ),
  true,
);
