import { observer } from "mobx-react-lite";
import { type Enumerated, enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import type { Row } from "@/framework/elements/api/display/rows";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { nls } from "./debit-card-hotlisting/texts";

/** Why a card is blocked: one of the bank's reasons and, if none of them fits, the customer's own words. */
export interface Reason {
  reason: string;
  reasonDesc: string;
}

const other = "O";
/**
 * Returns the bank's reasons, with the customer's own words as the last. If they can't be read, the list is empty, so that a card can be
 * blocked without a reason.
 */
export const fetchReasons = async (): Promise<readonly Enumerated[]> =>
  (await unlessFailed(() => enumeration("cardHotlistReasons"), [])).toSorted((a, b) => Number(a.code === other) - Number(b.code === other));

export const BlockReason = observer(({ entered }: { entered: Reason }) => {
  const found = useReading(fetchReasons);
  return (
    <>
      <SelectField
        label={nls.common.reasonLabel}
        required={nls.hotlisting.selectReason}
        describes
        options={found}
        {...field(entered, "reason")}
      />
      {entered.reason === other && (
        <TextField label={nls.common.reasonDesc} required validator="COMMENTS" maxLength={80} {...field(entered, "reasonDesc")} />
      )}
    </>
  );
});

/** Returns the reason in the form in which it is sent to the bank. */
export const reasonOf = ({ reason, reasonDesc }: Reason): Partial<Reason> => ({
  reason: reason || undefined,
  ...(reason === other && { reasonDesc }),
});

export const reasonRows = ({ reason, reasonDesc }: Partial<Reason>, reasons: readonly Enumerated[]): Row[] => [
  { label: nls.common.reasonLabel, value: reason, options: reasons },
  { label: nls.common.reasonDesc, value: reasonDesc },
];
