/*
 * Renders one percentage field for each side of the tolerance. Both come from the same function,
 * which takes the member's name as the React key and as the member of `lc` to bind. A value starts
 * at 0 and has to stay below 100: 99.99 passes, while 100 gives the error. An empty field counts
 * as 0 in that rule, so it passes.
 */
import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { NumberField } from "@/framework/elements/api/fields/number-field";
import type { LetterOfCredit } from "@/records/trade-finance";
import { nls } from "@/resources/nls/lc-details";
import { nls as errors } from "@/resources/nls/trade-finance-errors";

const { labels } = nls;

interface Props {
  lc: LetterOfCredit;
  /**
   * Comes before the words for each side, so that both fields begin with the same text.
   */
  label: string;
}

/** How much more or less than the amount may be drawn. */
export const ToleranceFields = observer(({ lc, label }: Props) =>
  (["toleranceAbove", "toleranceUnder"] as const).map((side) => (
    <NumberField
      key={side}
      label={`${label} ${side === "toleranceAbove" ? labels.abovetolerance : labels.undertolerance}`}
      min={0}
      precision={2}
      unit={labels.percent}
      rule={(percent) => (percent ?? 0) >= 100 && errors.lcDetails.toleranceError}
      {...field(lc, side)}
    />
  )),
);
