/*
 * Shows whether the transaction password is locked and offers the opposite step. When it is
 * locked, a form collects the number, PIN and expiry date of a debit card in `vm.card` and submits
 * them through `vm.unlock`; a link to `set-tpin` lets the user create a new password instead. When
 * it isn't locked, a button with a confirmation calls the shared `lock`, which needs no card. The
 * reading `vm.status` decides between the two.
 */
import { nls as passwords } from "@/components/change-tpin/transaction-password.texts";
import { LockStatus } from "@/components/lock-txn-pwd/lock-txn-pwd/lock-status";
import { lock } from "@/components/lock-txn-pwd/lock-txn-pwd/model";
import { nls as product } from "@/components/lock-txn-pwd/lock-txn-pwd/texts";
import { CodeField } from "@/framework/elements/2fa/code-field";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { PageSection } from "@/framework/elements/api/display/page-section";
import { field } from "@/framework/elements/api/fields/field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormPage } from "@/framework/elements/api/forms/form-page";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { ScreenLink } from "@/framework/elements/api/links/screen-button";
import { screen } from "@/framework/screen";
import { nls } from "./texts";
import { lockPassword } from "./view-model";

/**
 * Two digits for a month from 01 to 12, then two for the year. "0927" passes, while "1390" fails
 * because there is no month 13. Only the form is checked, not whether the date has passed.
 */
const month = /^(0[1-9]|1[0-2])\d\d$/;

/**
 * The entries are bound to the view model's `card`, which the view model empties when the screen
 * is closed, so they don't outlast the visit. An empty PIN and an incomplete one such as "123"
 * give the same message.
 */
export default screen(
  lockPassword,
  (vm) => (
    <Loaded reading={vm.status}>
      {(status) =>
        status.locked ? (
          <FormPage submit={nls.unlockbtn} onSubmit={vm.unlock}>
            <PageSection>
              <LockStatus {...status} />
              <p>{nls.lockmessage}</p>
              <ScreenLink to="set-tpin">{passwords.setHeader}</ScreenLink>
            </PageSection>
            <FormSection>
              <TextField
                label={nls.debitCards}
                required
                validator="NUMBERS"
                inputMode="numeric"
                maxLength={19}
                autoComplete="off"
                {...field(vm.card, "cardNo")}
              />
              <CodeField
                label={nls.enterPin}
                length={4}
                secret
                required={nls.enterValidPinError}
                incomplete={nls.enterValidPinError}
                {...field(vm.card, "pin")}
              />
              <TextField
                label={nls.enterExp}
                required
                rule={(date) => !month.test(date) && nls.enterValidExpError}
                placeholder="MMYY"
                inputMode="numeric"
                maxLength={4}
                autoComplete="off"
                {...field(vm.card, "expiryDate")}
              />
            </FormSection>
          </FormPage>
        ) : (
          <PageSection>
            <LockStatus {...status} />
            <p>{nls.lockmessage3}</p>
            <ConfirmAction
              own
              label={nls.lockbtn}
              heading={nls.pageHeaderVerify}
              question={nls.lockmessage2}
              yes={nls.lockbtnconfirm}
              no={nls.lockbtncancel}
              transactionName={nls.pageHeader}
              messages={product.nowLocked}
              onClick={lock}
            />
          </PageSection>
        )
      }
    </Loaded>
  ),
  { heading: nls.pageHeader, reads: "status" },
);
