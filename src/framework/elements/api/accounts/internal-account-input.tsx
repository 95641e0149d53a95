import { observer } from "mobx-react-lite";
import { format } from "@/base-models/formatters";
import { branchOptions, fetchBranches } from "@/records/branches";
import { nls } from "@/resources/nls/internal-account-input";
import { useReading } from "../calls/use-reading";
import { ReadOnly } from "../display/read-only";
import { type BindingProps, type FieldProps, fieldValue } from "../fields/field-state";
import { SelectField } from "../fields/select-field";
import { TwiceField } from "../fields/twice-field";

interface Props extends Omit<FieldProps<string>, "validator"> {
  /** Stores the account's branch, if that's needed, too. */
  branch?: BindingProps<string>;
  /** The name of the number for the second field's label, if the first one's label is a question. */
  repeated?: string;
}

/** Asks for the number of any account at this bank, twice. */
export const InternalAccountInput = observer(({ branch, repeated, readOnly, ...props }: Props) =>
  readOnly ? (
    <ReadOnly label={props.label} value={fieldValue(props)} />
  ) : (
    <>
      {branch && <BranchField required={props.required} {...branch} />}
      <TwiceField
        {...props}
        repeat={format(nls.confirm, { label: repeated ?? props.label })}
        mismatch={nls.errorMessage}
        validator="ACCOUNT"
        inputMode="numeric"
      />
    </>
  ),
);

const BranchField = observer((props: Omit<FieldProps<string>, "label">) => {
  const branches = useReading(async () => branchOptions(await fetchBranches()));
  return <SelectField {...props} label={nls.branch} options={branches} />;
});
