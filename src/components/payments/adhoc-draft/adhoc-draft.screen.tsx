import { type ComponentParams, screen } from "@/framework/screen";
import type { Again } from "../again";
import { demandDraft } from "../issue-demand-draft/draft";
import { DraftForm } from "../issue-demand-draft/draft-form";
import { nls } from "../issue-demand-draft/texts";

/** Has a demand draft made out to somebody who isn't kept as a beneficiary. */
export default screen(
  (given: ComponentParams<Again>) => demandDraft(given, nls.adhocDraft, true),
  (vm) => <DraftForm vm={vm} />,
);
