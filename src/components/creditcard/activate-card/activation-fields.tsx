/*
 * Supplies the reason and comment of a card activation as parts for a form: their starting values,
 * the list of reasons and the fields. The form owns the entered object, and the fields write
 * straight into it.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import type { Option } from "@/framework/elements/api/display/options";
import { CommentBox } from "@/framework/elements/api/fields/comment-box";
import { field } from "@/framework/elements/api/fields/field";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { cardReasons } from "../card-reasons";
import { nls } from "./texts";

const { activateCard: labels } = nls;

/** Reads the reasons for activating a card, e.g. that it's new. */
export const fetchActivateReasons = () => cardReasons("cardActivationReasons", nls.reasons);

/**
 * A function, so that each form gets an object of its own.
 */
export const newActivation = () => ({ reason: "", comment: "" });

interface Props {
  entered: ReturnType<typeof newActivation>;
  /**
   * Passed as a reading, so the field can be rendered before the reasons have arrived.
   */
  reasons: Reading<readonly Option[]>;
}

export const ActivationFields = observer(({ entered, reasons }: Props) => (
  <>
    <SelectField label={labels.reason} required={labels.reason2} describes options={reasons} {...field(entered, "reason")} />
    <CommentBox label={labels.comment} {...field(entered, "comment")} />
  </>
));
