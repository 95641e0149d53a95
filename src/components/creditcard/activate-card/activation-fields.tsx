import { observer } from "mobx-react-lite";
import { useEffect } from "react";
import { enumeration } from "@/base-models/calls/enumeration";
import { reading } from "@/base-models/calls/reading";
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

/** What is entered, with the reasons to choose from: they are read once, however often the fields are shown. */
export const newActivation = () => ({ found: reading(fetchActivateReasons), reason: "", comment: "" });

export const ActivationFields = observer(({ entered }: { entered: ReturnType<typeof newActivation> }) => {
  const { found } = entered;
  useEffect(() => {
    if (!found.value) found.read();
  }, [found]);
  return (
    <>
      <SelectField label={labels.reason} required={labels.reason2} options={found.value} source={found} {...field(entered, "reason")} />
      <CommentBox label={labels.comment} {...field(entered, "comment")} />
    </>
  );
});
