import { observer } from "mobx-react-lite";
import { useEffect, useState } from "react";
import { reading } from "@/framework/elements/api/calls/reading";
import type { Bound } from "@/framework/elements/api/fields/field-state";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchFolios } from "./model";
import { nls } from "./order.texts";

interface Props extends Bound<string> {
  label?: string;
  investmentAccount: string;
  fundHouseCode: string;
  readOnly?: boolean;
}

export const newFolio = "NEW";

/** One of the folios that an account has at a fund house, or a new one. */
export const FolioField = observer(({ label = nls.folio, investmentAccount, fundHouseCode, ...bound }: Props) => {
  const [folios] = useState(() => reading(fetchFolios));
  useEffect(() => {
    folios.clear();
    if (investmentAccount && fundHouseCode) folios.read(investmentAccount, fundHouseCode);
  }, [folios, investmentAccount, fundHouseCode]);
  return (
    <SelectField
      {...bound}
      label={label}
      required
      placeholder={nls.select}
      disabled={!investmentAccount || !fundHouseCode}
      source={folios}
      options={folios.value && [...folios.value.map((folio) => ({ value: folio, label: folio })), { value: newFolio, label: nls.newFolio }]}
    />
  );
});
