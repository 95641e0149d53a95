import { type ComponentParams, screen } from "@/framework/screen";
import type { Again } from "../again";
import { demandDraft } from "./draft";
import { DraftForm } from "./draft-form";
import { nls } from "./texts";

/** Has a demand draft made out to a beneficiary. */
export default screen(
  (given: ComponentParams<Again>) => demandDraft(given, nls.issueDraft),
  (vm) => <DraftForm vm={vm} />,
);
