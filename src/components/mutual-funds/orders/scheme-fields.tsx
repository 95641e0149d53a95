import { observer } from "mobx-react-lite";
import { useState } from "react";
import { dependentOptions } from "@/framework/elements/api/fields/dependent-options";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { fetchFundCategories, fetchFundHouseOptions } from "@/records/mutual-funds";
import { fetchSchemes } from "./model";
import { nls } from "./order.texts";

/** A scheme of any fund house, with the choices that lead to it. */
export interface ChosenScheme {
  fundHouseCode: string;
  fundCategoryCode: string;
  schemeCode: string;
}

interface Props {
  choice: ChosenScheme;
  /** The code of a scheme that isn't offered. */
  except?: string;
  placeholder?: string;
  /** Called after the user has changed one of the fields. */
  onChange?: () => void;
}

/** Fields for a fund house, a category of its funds, and one of them. */
export const SchemeFields = observer(({ choice, except, placeholder = nls.select, onChange }: Props) => {
  const [fields] = useState(() =>
    dependentOptions(choice, {
      fundHouseCode: fetchFundHouseOptions,
      fundCategoryCode: async () =>
        (await fetchFundCategories()).map((category) => ({ value: category.fundCategoryCode, label: category.fundCategoryDesc })),
      schemeCode: async ({ fundHouseCode, fundCategoryCode }) =>
        (await fetchSchemes(fundHouseCode, fundCategoryCode))
          .filter(({ schemeCode }) => schemeCode !== except)
          .map(({ schemeCode, schemeName }) => ({ value: schemeCode, label: schemeName })),
    }),
  );
  const bound = (member: keyof ChosenScheme) => {
    const { onChange: choose, ...rest } = fields.field(member);
    const change = (value: string) => {
      choose(value);
      onChange?.();
    };
    return { required: true, placeholder, ...rest, onChange: change };
  };
  return (
    <>
      <SelectField label={nls.fundHouse} {...bound("fundHouseCode")} />
      <SelectField label={nls.fundCategory} {...bound("fundCategoryCode")} />
      <SelectField label={nls.schemeName} {...bound("schemeCode")} />
    </>
  );
});
