/*
 * Switches between two forms according to `vm.responseInitiate`: identification while it is null,
 * the new password once the bank has recognised the user. The first form calls `identify`, which
 * sends the details behind the captcha. The second calls `choose`, which sends nothing and merely
 * passes the identification, the bank's answer and the password to the confirmation screen. Going
 * back runs `startAgain`, which drops the answer and the password but keeps the identification.
 * The transaction fields disappear for a debit card, and the request then leaves the transaction
 * out as well.
 */
import { Button } from "@mantine/core";
import { localCurrency } from "@/base-models/money";
import { NewPassword } from "@/framework/elements/api/access/new-password";
import { toLogin } from "@/framework/elements/api/access/visitor";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { BankingTerms } from "@/framework/elements/api/fields/banking-terms";
import { field } from "@/framework/elements/api/fields/field";
import { MobileInput } from "@/framework/elements/api/fields/mobile-input";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { screen } from "@/framework/screen";
import { nls } from "../forgot-password.texts";
import { IdentificationFields } from "../identification/identification-fields";
import { userInformation } from "./view-model";

const { buttons, details, error, messages } = nls;

/**
 * The values go to the bank as `transactionType`, so they must stay within the "D" and "C" that
 * the request allows. The view model starts with "D", so one option is already chosen.
 */
const transactions = [
  { value: "D", label: details.dT },
  { value: "C", label: details.cT },
];

/** Asks users to identify themselves, and then for the new password. */
export default screen(
  userInformation,
  (vm, dashboard) =>
    vm.responseInitiate ? (
      <FormPage sendsNothing submit={buttons.continueButton} onSubmit={vm.choose} onCancel={toLogin} onBack={vm.startAgain}>
        <p>{messages.enterPassword}</p>
        <NewPassword repeat={details.reEnterPasswordLabel} {...field(vm, "newPassword")} />
      </FormPage>
    ) : (
      <FormPage
        submit={buttons.continueButton}
        onSubmit={vm.identify}
        onCancel={toLogin}
        more={
          <Button variant="subtle" size="md" onClick={() => dashboard.loadComponent("user-info-details")}>
            {details.forgotUserName}
          </Button>
        }
      >
        <IdentificationFields intro={messages.enterDetails} value={vm.identification} captcha={vm.captcha}>
          {vm.needsTransaction && (
            <>
              <RadioField label={messages.transaction} options={transactions} {...field(vm.transaction, "transactionType")} />
              <AmountInput
                label={messages.amount}
                currency={localCurrency()}
                required={error.invalidDCT}
                {...field(vm.transaction, "transactionAmount")}
              />
            </>
          )}
          <MobileInput label={details.mobile} country={details.country} mobile={vm.mobile} />
          <BankingTerms texts={messages} {...field(vm, "agreed")} />
        </IdentificationFields>
      </FormPage>
    ),
  { heading: nls.headerName },
);
