/*
 * Lets the user choose among the instructions that the product offers, and enter who bears the
 * charges and further remarks. The offered instructions come with the product, so the table waits
 * for `product` to load, and without a product a hint takes its place. The fields below don't
 * depend on the product and are shown in both cases.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { RadioField } from "@/framework/elements/api/fields/radio-field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import type { CollectionInstruction } from "@/records/trade-finance";
import { nls } from "@/resources/nls/instruction-details";
import { nls as common } from "@/resources/nls/trade-finance-common";
import { nls as errors } from "@/resources/nls/trade-finance-errors";
import { ChoiceTable } from "../../trade-finance/choice-table";
import { swift } from "../../trade-finance/swift";
import type { CollectionApplication } from "../application";
import { nls as collectionTexts } from "../initiate-collection.texts";
import { bearers } from "../rows";

const { labels } = nls;

/** Instructions for the collecting bank, e.g. for the case that the drawee doesn't pay. */
export default childScreen<CollectionApplication>(({ collection, product }) => (
  <>
    {collection.productId ? (
      <Loaded reading={product} needed>
        {({ instructions }) => (
          <ChoiceTable<CollectionInstruction>
            label={collectionTexts.heading.instructions}
            help={labels.instructionCheckStatement}
            options={instructions ?? []}
            keyOf={({ id }) => id}
            columns={[{ label: labels.description, key: "description" }]}
            value={() => collection.instructions}
            onChange={(chosen) => {
              // Stores the chosen instructions themselves, not just their ids, since the whole
              // objects are sent with the record. If the user later changes the product,
              // `collectionApplication` compares them by `id` with what the new product offers,
              // names the missing ones by their description and removes them.
              collection.instructions = chosen;
            }}
          />
        )}
      </Loaded>
    ) : (
      <p>{collectionTexts.labels.productFirst}</p>
    )}
    <FormSection>
      <RadioField label={labels.chargesBorneBy} options={bearers} {...field(collection, "chargesBorneBy")} />
      <TextArea
        label={labels.otherInstruction}
        help={common.newLineDisclaimer}
        validator={swift.of("Z", errors.instructionDetails.invalidInstructions)}
        maxLength={1000}
        {...field(collection, "remarks")}
      />
    </FormSection>
  </>
));
