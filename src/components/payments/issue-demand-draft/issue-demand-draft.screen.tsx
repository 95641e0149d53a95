import { type ComponentParams, screen } from "@/framework/screen";
import type { Again } from "../again";
import { demandDraft } from "./draft";
import { DraftForm } from "./draft-form";
import { nls } from "./texts";

/** Requests a demand draft in favour of a saved beneficiary. */
export default screen(
  (given: ComponentParams<Again>) => demandDraft(given, nls.issueDraft),
  (vm) => <DraftForm vm={vm} />,
);
