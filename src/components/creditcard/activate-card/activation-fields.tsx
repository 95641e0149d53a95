import { observer } from "mobx-react-lite";
import { enumeration } from "@/framework/elements/api/calls/enumeration";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { optionsOf } from "@/framework/elements/api/display/options";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { nls } from "./texts";

const { activateCard: labels } = nls;

/** Why a card is to work: it's new, or it was taken out of use. */
export const reasons = optionsOf(nls.reasons);

const fetchActivateReasons = async () => {
  const codes = (await enumeration("cardActivationReasons")).map(({ code }) => code);
  return reasons.filter(({ value }) => codes.includes(value));
};

export const ActivationFields = observer(({ entered }: { entered: { reason: string; comment: string } }) => {
  const found = useReading(fetchActivateReasons);
  return (
    <>
      <SelectField label={labels.reason} required={labels.reason2} options={found.value} source={found} {...field(entered, "reason")} />
      <CommentBox label={labels.comment} {...field(entered, "comment")} />
    </>
  );
});
