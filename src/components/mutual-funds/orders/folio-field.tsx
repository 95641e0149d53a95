/*
 * Offers the folios that an investment account has at a fund house, followed by an entry for a new
 * one. The list is read again whenever the account or the fund house changes, and the field stays
 * disabled until both are known.
 */
import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/base-models/calls/reading";
import { optionsFrom } from "@/framework/elements/api/display/options";
import type { BindingProps } from "@/framework/elements/api/fields/field-state";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchFolios } from "./model";
import { nls } from "./order.texts";

interface Props extends BindingProps<string> {
  label?: string;
  investmentAccount: string;
  fundHouseCode: string;
  readOnly?: boolean;
}

/**
 * Shares one option list with real folio numbers, so it must never equal one of them.
 */
export const newFolio = "NEW";

/** One of the folios that an account has at a fund house, or a new one. */
export const FolioField = observer(({ label = nls.folio, investmentAccount, fundHouseCode, ...bound }: Props) => {
  // The initializer runs once per mounted field, so the same reading survives later renders and
  // the effect below doesn't restart because of it.
  const [folios] = useState(() => reading(fetchFolios));
  useEffect(() => {
    // Clearing comes first, so that folios of the previous account or fund house can't be chosen
    // while the new ones load, or after one of the two was emptied.
    folios.clear();
    if (investmentAccount && fundHouseCode) folios.read(investmentAccount, fundHouseCode);
  }, [folios, investmentAccount, fundHouseCode]);
  // Same condition as in the effect: without a read there are no options at all, not even the one
  // for a new folio.
  const mayChoose = !!investmentAccount && !!fundHouseCode;
  return (
    <SelectField
      {...bound}
      label={label}
      required
      first
      placeholder={nls.select}
      disabled={!mayChoose}
      options={
        mayChoose
          ? optionsFrom(folios, (all) => [
              ...all.map((folio) => ({ value: folio, label: folio })),
              { value: newFolio, label: nls.newFolio },
            ])
          : []
      }
    />
  );
});
