/*
 * Shows the form for one holder's debit card, with a preview of the card beside the entries. The
 * fields write into the `card` that the caller passes in, and the preview reads the same object,
 * so it follows each change. The chosen feature links the parts: it limits the length of the name
 * and supplies the brand. A picture takes its own path and is uploaded on choosing, not when the
 * form is sent.
 */
import { observer } from "mobx-react-lite";
import type { Reading } from "@/base-models/calls/reading";
import { tellUser } from "@/base-models/questions";
import { uploadOnce } from "@/framework/elements/api/calls/contents";
import { useCall } from "@/framework/elements/api/calls/use-call";
import type { Option } from "@/framework/elements/api/display/options";
import { optionsFrom } from "@/framework/elements/api/display/options";
import { valueAsText } from "@/framework/elements/api/display/value";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, MB } from "@/framework/elements/api/fields/file-input";
import { SelectField } from "@/framework/elements/api/fields/select-field";
import { TextField } from "@/framework/elements/api/fields/text-field";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { CardFace } from "../card-face";
import type { CardFeature, HolderCard } from "./offered-model";
import { nls } from "./texts";

interface Props {
  card: HolderCard;
  heading: string;
  /**
   * Both readings may still be without a value when the form is first shown.
   */
  features: Reading<readonly CardFeature[]>;
  designs: Reading<readonly Option[]>;
}

/**
 * Typed by plain string so that any card type can be looked up. A type without a text gives
 * undefined, hence the `??` wherever this is used.
 */
const typeNames: Record<string, string> = nls.cardTypes;

/**
 * The value is the feature's id and not its card type, so two features of one type remain separate
 * choices.
 */
export const cardOptions = (features: readonly CardFeature[]): Option[] =>
  features.map(({ debitCardFeatureId, cardType }) => ({ value: debitCardFeatureId, label: typeNames[cardType] ?? cardType }));

/** Uploads a picture as soon as it's chosen. */
async function send([picture]: readonly File[]): Promise<void> {
  // An emptied selection has no first file and does nothing. The message appears only if the
  // upload gives a truthy result.
  if (picture && (await uploadOnce(picture))) await tellUser(nls.document, nls.documentSent);
}

/** Fields for one holder's debit card: its type, its design, the name on it and a picture. */
export const CardFields = observer(({ card, heading, features, designs }: Props) => {
  const [upload] = useCall(send);
  // Undefined until the features are read and one is chosen. Until then the name gets no maximum
  // length and there is no preview.
  const feature = features.value?.find(({ debitCardFeatureId }) => debitCardFeatureId === card.productIdent);
  return (
    <FormSection heading={heading}>
      <SelectField label={nls.cardType} options={optionsFrom(features, cardOptions)} required {...field(card, "productIdent")} />
      <SelectField label={nls.cardDesign} options={designs} required hideIfEmpty {...field(card, "backGroundImg")} />
      <TextField
        label={nls.embossName}
        validator="NAME_ON_CARD"
        maxLength={feature?.maxLengthToEmboss}
        required
        {...field(card, "embossName")}
      />
      <FileInput
        label={nls.document}
        help={card.documentName || nls.documentHelp}
        types={["jpg", "jpeg", "png"]}
        maxSize={5 * MB}
        {...field(card, "picture", upload)}
      />
      {feature && (
        <CardFace
          design={card.backGroundImg}
          title={valueAsText(card.backGroundImg, { options: designs.value ?? [] })}
          name={card.embossName}
          brand={typeNames[feature.cardType] ?? feature.cardType}
        />
      )}
    </FormSection>
  );
});
