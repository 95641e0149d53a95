/*
 * Renders a pending question, either as a note to acknowledge or as a choice between yes and no.
 */
import type { Asked } from "@/base-models/questions";
import { ConfirmDialog, InfoDialog } from "@/framework/elements/api/display/confirm-dialog";
import LookUp from "../look-up/look-up";

/**
 * Closing a note answers true. In the other dialog, onClose does nothing, so the answer comes from
 * onYes or onNo.
 */
export default ({ title, text, yes, no, final, toLookUp, isNote, answer }: Asked) =>
  isNote ? (
    <InfoDialog title={title} onClose={() => answer(true)}>
      {text}
    </InfoDialog>
  ) : (
    <ConfirmDialog
      title={title}
      text={text}
      yes={yes}
      no={no}
      final={final}
      more={toLookUp && <LookUp deed={toLookUp} />}
      onYes={() => answer(true)}
      onNo={() => answer(false)}
      onClose={() => {}}
    />
  );
