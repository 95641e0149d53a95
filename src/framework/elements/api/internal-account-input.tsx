/*
 * Shows the account number as plain text if read-only, and otherwise asks for it twice, below a
 * choice of branch if `branch` is bound.
 */
import { observer } from "mobx-react-lite";
import { format } from "@/framework/base-models/formatters";
import { nls } from "@/resources/nls/internal-account-input";
import { branchOptions, fetchBranches } from "./branches";
import { type Bound, currentOf, type FieldProps } from "./field-state";
import { ReadOnly } from "./read-only";
import { SelectField } from "./select-field";
import { TwiceField } from "./twice-field";
import { useReading } from "./use-reading";

/**
 * Callers can't pass a validator, as the field sets "ACCOUNT" itself.
 */
interface Props extends Omit<FieldProps<string>, "validator"> {
  /** Keeps the branch of the account, where that must be known. */
  branch?: Bound<string>;
}

/** The number of any account at this bank, entered twice. */
export const InternalAccountInput = observer(({ branch, readOnly, ...props }: Props) =>
  readOnly ? (
    <ReadOnly label={props.label} value={currentOf(props)} />
  ) : (
    <>
      {branch && <BranchField required={props.required} {...branch} />}
      <TwiceField
        {...props}
        repeat={format(nls.confirm, { label: props.label })}
        mismatch={nls.errorMessage}
        validator="ACCOUNT"
        inputMode="numeric"
      />
    </>
  ),
);

const BranchField = observer((props: Omit<FieldProps<string>, "label">) => {
  const branches = useReading(async () => branchOptions(await fetchBranches()));
  // The options stay undefined while the branches are loading. A failure gives an empty list
  // instead, so the two cases remain distinct for `SelectField`.
  return <SelectField {...props} label={nls.branch} options={branches.failed ? [] : branches.value} />;
});
