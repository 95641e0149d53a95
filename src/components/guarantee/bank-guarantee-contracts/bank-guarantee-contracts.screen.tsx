/*
 * Lets the user tick conditions that the chosen product offers and then edit the text of those
 * ticked. The table is filled from the product's contracts, while the selection lives in the
 * guarantee, so the text areas below follow it at once. Without a product there is nothing to
 * choose from, and a hint appears instead. The product calls the key of a condition "condition"
 * and the guarantee calls it "contractId", so the names are translated in both directions.
 */
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { field } from "@/framework/elements/api/fields/field";
import { TextArea } from "@/framework/elements/api/fields/text-area";
import { FormSection } from "@/framework/elements/api/forms/form-section";
import { childScreen } from "@/framework/screen";
import type { GuaranteeCondition } from "@/records/trade-finance";
import { ChoiceTable } from "../../trade-finance/choice-table";
import { swift } from "../../trade-finance/swift";
import type { GuaranteeApplication } from "../application";
import { nls } from "../contract-details.texts";

const { labels } = nls;

/** Selects the conditions of the guarantee. The texts of the selected ones can be edited. */
export default childScreen<GuaranteeApplication>(({ guarantee, product }) =>
  guarantee.productId ? (
    <>
      <Loaded reading={product} needed>
        {({ contracts }) => (
          <ChoiceTable<GuaranteeCondition>
            label={labels.contractsRequired}
            help={labels.selectOne}
            required
            missing={labels.noneSelected}
            options={contracts ?? []}
            keyOf={({ condition }) => condition}
            columns={[
              { label: labels.condition, key: "condition" },
              { label: labels.description, key: "description" },
            ]}
            value={() => guarantee.bankGuaranteeContract.map(({ contractId, description }) => ({ condition: contractId, description }))}
            onChange={(chosen) => {
              // Keeps the list from before the change, because the edited texts exist nowhere
              // else.
              const before = guarantee.bankGuaranteeContract;
              // Reuses the entry of a condition that was already selected, so its edited text
              // survives. If CLAIM was reworded and LAW is ticked next, CLAIM keeps the new
              // wording and LAW gets the description of its row. An entry that is unticked is
              // dropped along with its edits.
              guarantee.bankGuaranteeContract = chosen.map(
                ({ condition, description }) =>
                  before.find(({ contractId }) => contractId === condition) ?? { contractId: condition, description },
              );
            }}
          />
        )}
      </Loaded>
      {guarantee.bankGuaranteeContract.length > 0 && (
        <FormSection heading={labels.description}>
          {guarantee.bankGuaranteeContract.map((contract) => (
            <TextArea
              key={contract.contractId}
              label={contract.contractId}
              required={labels.invalidDescription}
              invalid={labels.invalidDescription}
              validator={swift.linesZ}
              maxLength={500}
              rows={2}
              {...field(contract, "description")}
            />
          ))}
        </FormSection>
      )}
    </>
  ) : (
    <p>{labels.productFirst}</p>
  ),
);
