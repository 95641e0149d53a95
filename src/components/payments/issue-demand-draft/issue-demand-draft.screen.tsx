import type { Favourite } from "@/components/payments/favorites/model";
import { type ComponentParams, screen } from "@/framework/screen";
import { demandDraft } from "./draft";
import { DraftForm } from "./draft-form";
import { nls } from "./texts";

/** Has a demand draft made out to a beneficiary. */
export default screen(
  (given: ComponentParams<Partial<Favourite>>) => demandDraft(given, nls.issueDraft),
  (vm) => <DraftForm vm={vm} />,
);
