import { type ComponentParams, screen } from "@/framework/screen";
import type { Again } from "../again";
import { demandDraft } from "../issue-demand-draft/draft";
import { DraftForm } from "../issue-demand-draft/draft-form";
import { nls } from "../issue-demand-draft/texts";

/** Requests a demand draft in favour of a one-time beneficiary. */
export default screen(
  (given: ComponentParams<Again>) => demandDraft(given, nls.adhocDraft, true),
  (vm) => <DraftForm vm={vm} />,
);
