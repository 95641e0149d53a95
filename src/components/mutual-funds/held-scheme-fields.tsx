/*
 * Shows three select fields that depend on each other: an investment account, then a fund house
 * and a scheme among the account's holdings. The choices are written to the caller's `criteria`,
 * and a change of account there makes the effect read the holdings again. If the user has no
 * accounts, an offer to open one takes the place of the fields.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { HideSubmit } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { fetchFundHoldings, fetchFundHouses, fetchInvestmentAccounts, investmentAccountOptions } from "@/records/mutual-funds";
import { nls } from "./mutual-funds-reports.texts";
import { nls as opening } from "./open-investment-account-landing/texts";

/** The criteria for a search among the schemes of an account. */
export interface SchemeSearch {
  /**
   * An empty string stands for no choice. Choosing an account empties both codes, and choosing a
   * fund house empties the scheme, so that no code from an earlier choice remains. A scheme can be
   * chosen without a fund house, since the list then has all schemes of the account.
   */
  investmentAccount: string;
  fundHouseCode: string;
  schemeCode: string;
}

interface Props {
  criteria: SchemeSearch;
  /** True if schemes that were sold can be chosen, too. */
  historic?: boolean;
  /** True if all accounts are searched unless the user chooses one. */
  ofAll?: boolean;
}

/** Fields for an investment account, and for one of the fund houses and schemes in it. */
export const HeldSchemeFields = observer(({ criteria, historic, ofAll }: Props) => {
  const accounts = useReading(fetchInvestmentAccounts);
  const houses = useReading(() => unlessFailed(fetchFundHouses));
  const [holdings] = useState(() => reading(fetchFundHoldings));
  const { investmentAccount, fundHouseCode } = criteria;
  // Clears before reading, so that the holdings of the previous account aren't offered for the new
  // one. Without an account, the list stays cleared and nothing is read.
  useEffect(() => {
    holdings.clear();
    if (investmentAccount) holdings.read(investmentAccount, historic ? { historic } : undefined);
  }, [holdings, investmentAccount, historic]);
  const held = investmentAccount ? holdings.value : [];
  // Holdings contain only the code of the fund house. The code itself serves as the label while
  // the names are missing or if none matches.
  const nameOf = (code: string) => houses.value?.find((house) => house.fundHouseCode === code)?.fundHouseName ?? code;
  const shared = { source: holdings, disabled: !investmentAccount, placeholder: nls.select };
  // This is true only for a list that has arrived empty; while the accounts are being read, the
  // value is undefined and the fields appear. The return must stay below the hooks, which React
  // needs to run in the same order in each render.
  if (accounts.value?.length === 0)
    return (
      <div>
        <p>{opening.offer}</p>
        <ScreenButton to="open-investment-account-landing" variant="default">
          {opening.open}
        </ScreenButton>
        <HideSubmit />
      </div>
    );
  return (
    <>
      <SelectField
        label={nls.investmentAccount}
        required={!ofAll}
        first={!ofAll}
        placeholder={nls.select}
        options={optionsFrom(accounts, investmentAccountOptions)}
        {...field(criteria, "investmentAccount", () => Object.assign(criteria, { fundHouseCode: "", schemeCode: "" }))}
      />
      <SelectField
        label={nls.fundHouse}
        {...shared}
        options={held?.map((holding) => ({ value: holding.fundHouseCode, label: nameOf(holding.fundHouseCode) }))}
        {...field(criteria, "fundHouseCode", () => Object.assign(criteria, { schemeCode: "" }))}
      />
      <SelectField
        label={nls.schemeName}
        {...shared}
        options={held
          ?.filter((holding) => !fundHouseCode || holding.fundHouseCode === fundHouseCode)
          .map(({ scheme }) => ({ value: scheme.schemeCode, label: scheme.schemeName }))}
        {...field(criteria, "schemeCode")}
      />
    </>
  );
});
