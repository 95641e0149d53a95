/*
 * Takes a mobile number and an MMID, each entered twice, into `mobileNo` and `mmid` of the
 * parent's form. `payloadOf` sends them as `impsValue` and `impsValue1`. The maximum length alone
 * would let a shorter MMID through, so a rule checks for exactly seven characters: `123456` gets
 * the message, `1234567` doesn't.
 */
import { field } from "@/framework/elements/api/fields/field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { childScreen } from "@/framework/screen";
import { nls } from "../bank-account-payee.texts";
import type { PayeeForm } from "./payee-form";

const { payments: texts } = nls;

/** The fields for a payee with a mobile number and MMID, who is paid without an account number. */
export default childScreen<PayeeForm>((payee) => (
  <>
    <TwiceField
      label={texts.mobileNumber}
      repeat={texts.confirmMobileNumber}
      mismatch={texts.mobileMismatch}
      required
      validator="MOBILE_NO"
      maxLength={10}
      inputMode="numeric"
      {...field(payee, "mobileNo")}
    />
    <TwiceField
      label={texts.mmid}
      repeat={texts.retypeMmid}
      mismatch={texts.mmidMismatch}
      required
      validator="NUMBERS"
      rule={(mmid) => mmid.length !== 7 && texts.mmidLength}
      maxLength={7}
      inputMode="numeric"
      {...field(payee, "mmid")}
    />
  </>
));
