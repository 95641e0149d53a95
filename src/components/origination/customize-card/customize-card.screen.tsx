import { Loaded } from "@/framework/elements/api/calls/loaded";
import { yesOrNo } from "@/framework/elements/api/display/options";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { nls as names } from "../accordion-names.texts";
import { fetchCardAccountNumber, needCardAccount } from "../card-account/model";
import addOnCards from "../card-addon/card-addon.screen";
import balanceTransfers from "../card-balance-transfer/card-balance-transfer.screen";
import { limitsOf } from "../card-balance-transfer/transfer";
import { type StepContext, step } from "../step";
import { nls } from "./texts";

const { rules: holders } = addOnCards;
const { rules: balances } = balanceTransfers;

/** Returns whether the chosen card can have add-on cards and balance transfers. */
const allowed = ({ application: { offer } }: StepContext) => ({
  holders: !!offer?.terms?.standardFeature?.addOnCardAllowed,
  balances: limitsOf(offer?.terms).count > 0,
});

/** Add-on cards and balance transfers, which the applicant can choose for the new credit card. */
export default step({
  settings: holders.settings,
  // These extras belong to the card's account, so the account is opened together with this step.
  lists: { ...holders.lists!, ...balances.lists!, account: needCardAccount },
  resetOn: holders.resetOn,
  initialValues: (about) => ({ holders: holders.initialValues(about), balances: balances.initialValues(about) }),
  async read(about) {
    const [number, knownHolders, knownBalances] = await Promise.all([
      fetchCardAccountNumber(about),
      holders.read!(about),
      balances.read!(about),
    ]);
    if (!number || !(knownHolders || knownBalances)) return undefined;
    return {
      holders: { ...holders.initialValues(about), ...knownHolders },
      balances: { ...balances.initialValues(about), ...knownBalances },
    };
  },
  isComplete: (card, about) => holders.isComplete!(card.holders, about),
  optional: true,
  fields: (card, about, lists) => {
    const may = allowed(about);
    if (!may.holders && !may.balances) return <FormSection help={nls.noCustomizationSupported}>{null}</FormSection>;
    return (
      <Loaded reading={lists.account} needed>
        {() => (
          <>
            {may.holders && holders.fields(card.holders, about, lists)}
            {may.balances && balances.fields(card.balances, about, lists)}
          </>
        )}
      </Loaded>
    );
  },
  async save(card, about) {
    const may = allowed(about);
    await needCardAccount(about);
    if (may.holders) await holders.save!(card.holders, about);
    if (may.balances) await balances.save!(card.balances, about);
  },
  // The holders' details are shown in the review of the step for add-on cards.
  rows(card, lists, about) {
    const may = allowed(about);
    return [
      !may.holders && !may.balances && { label: names.customizeYourCard, value: nls.noCustomizationSupported },
      may.holders && { label: nls.isaddOnAllowed, value: yesOrNo(card.holders.wanted) },
      ...(may.balances ? balances.rows(card.balances, lists, about) : []),
    ];
  },
});
