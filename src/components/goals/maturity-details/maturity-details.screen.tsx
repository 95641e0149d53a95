/*
 * Lets the user say where a goal's money goes at maturity, with all entries held in one shared
 * EnteredPayout. The chosen mode decides which fields appear: an own account, an internal account
 * with its branch, or an account at another bank. While the mode is still empty, only the mode
 * field shows. Its onChange stands after the spread of field(), so it replaces a handler from
 * there, and changeMode then empties the other entries along with setting the mode. Without that,
 * an account number typed for one mode would turn up in another.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { localCurrency } from "@/base-models/money";
import { AccountInput } from "@/framework/elements/api/accounts/account-input";
import { InternalAccountInput } from "@/framework/elements/api/accounts/internal-account-input";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { TwiceField } from "@/framework/elements/api/fields/twice-field";
import { BankCode } from "@/framework/elements/api/places/bank-code";
import { childScreen } from "@/framework/screen";
import { fetchDomesticNetworks } from "@/records/banks";
import type { GoalPayoutMode } from "@/records/goals";
import { nls as internal } from "@/resources/nls/internal-account-input";
import { changeMode, type EnteredPayout, modes } from "../payout";
import { nls } from "./texts";

const texts = nls.maturityDetails;

/** Fields for the account to which a goal's money will be paid: `<Component name="maturity-details" rootModel={entered.payout} />`. */
export default childScreen((payout: EnteredPayout) => (
  <>
    <SelectField
      label={texts.how}
      required
      options={modes}
      {...field(payout, "mode")}
      onChange={(mode) => changeMode(payout, mode as GoalPayoutMode)}
    />
    {payout.mode === "Self" && (
      <AccountInput label={texts.ownAccount} required currency={localCurrency()} preselected={payout.ownId} {...field(payout, "own")} />
    )}
    {payout.mode === "Internal" && (
      <InternalAccountInput
        label={texts.toAccount}
        repeated={texts.accountNumber}
        required
        branch={field(payout, "branch")}
        {...field(payout, "account")}
      />
    )}
    {payout.mode === "Domestic" && <OtherBank payout={payout} />}
  </>
));

/** Fields for an account at another bank. Its number is entered twice, since this bank can't check it. */
const OtherBank = observer(({ payout }: { payout: EnteredPayout }) => {
  // The reading belongs to this component and not to the screen, because OtherBank is rendered
  // only in mode "Domestic". The networks aren't needed for the other two modes.
  const networks = useReading(fetchDomesticNetworks);
  // The bank code can't be asked for before the network is known, since the network is its code
  // type. BankCode is bound to both bank and bankCode because payoutOf sends the code of the bank,
  // and falls back to the typed text only when bank is null.
  return (
    <>
      <SelectField label={texts.network} required options={networks} {...field(payout, "network")} />
      {payout.network && (
        <BankCode
          label={texts.bankCode}
          search={texts.lookUpBankCode}
          network="IFSC"
          codeType={payout.network}
          tellsAlike
          clears
          required
          unknown={texts.invalidBankCode}
          bank={field(payout, "bank")}
          {...field(payout, "bankCode")}
        />
      )}
      <TextField label={texts.beneficiary} required maxLength={70} {...field(payout, "name")} />
      <TwiceField
        label={texts.toAccount}
        repeat={format(internal.confirm, { label: texts.accountNumber })}
        mismatch={internal.errorMessage}
        required
        validator="ACCOUNT"
        inputMode="numeric"
        {...field(payout, "account")}
      />
    </>
  );
});
