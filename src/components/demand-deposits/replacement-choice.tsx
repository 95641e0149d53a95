import { observer } from "mobx-react-lite";
import { field } from "@/framework/elements/api/fields/field";
import { YesNo } from "@/framework/elements/api/fields/yes-no";
import type { newDelivery } from "@/framework/elements/api/places/delivery";
import { DeliveryLocation } from "@/framework/elements/api/places/delivery-location";

interface Props {
  entered: { replaceConfirmationType: "OPTION_YES" | "OPTION_NO" | ""; delivery: ReturnType<typeof newDelivery> };
  texts: { hotlistReplaceCard: string; hotlistReplaceCardAddress: string };
}

/** Asks whether to replace the card that is being blocked, and where to send the new one. The card can be blocked without an answer. */
export const ReplacementChoice = observer(({ entered, texts }: Props) => (
  <YesNo label={texts.hotlistReplaceCard} required={false} yes="OPTION_YES" no="OPTION_NO" {...field(entered, "replaceConfirmationType")}>
    <p>{texts.hotlistReplaceCardAddress}</p>
    <DeliveryLocation delivery={entered.delivery} />
  </YesNo>
));
