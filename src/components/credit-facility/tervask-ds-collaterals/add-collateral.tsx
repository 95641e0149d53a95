import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import type { Option } from "@/framework/elements/api/display/options";
import { AmountInput } from "@/framework/elements/api/fields/amount-input";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import type { OfferedCollateral } from "@/records/credit-applications";
import { nls } from "../add-collateral.texts";

/** Fields for a collateral that the company offers. */
export const AddCollateral = observer(({ collateral, types }: { collateral: OfferedCollateral; types: Reading<readonly Option[]> }) => (
  <FormSection>
    <SelectField label={nls.PleasespecifycollateralType} required options={types} {...field(collateral, "collateralType")} />
    <TextField
      label={nls.Whatwouldyoudescribethiscollateralas}
      required
      placeholder={nls.description}
      maxLength={80}
      {...field(collateral, "collateralDescription")}
    />
    <AmountInput
      label={nls.Whatistheestimatedvalueofthiscollateral}
      required
      currency={field(collateral, "collateralCurrency")}
      placeholder={nls.Enterestimatedcollateralvalue}
      url="currency"
      {...field(collateral, "ownerEstimatedValue")}
    />
    <TextField
      label={nls.Whatisthepurposeofthiscollateral}
      required
      placeholder={nls.purpose}
      maxLength={80}
      {...field(collateral, "purposeOfCollateral")}
    />
    <TextArea label={nls.Anyothercomments} placeholder={nls.comments} maxLength={400} {...field(collateral, "comments")} />
  </FormSection>
));
