import { Loaded } from "@/framework/elements/api/calls/loaded";
import { screenOf } from "@/framework/screen";
import type { GuaranteeCondition } from "@/records/trade-finance";
import { ChoiceTable } from "../../trade-finance/choice-table";
import type { GuaranteeApplication } from "../application";
import { nls } from "../contract-details.texts";

const { labels } = nls;

/** The conditions that are written into the guarantee. */
export default screenOf<GuaranteeApplication>(({ guarantee, product }) =>
  guarantee.productId ? (
    <Loaded reading={product}>
      {({ contracts }) => (
        <ChoiceTable<GuaranteeCondition>
          label={labels.contractsRequired}
          help={labels.selectOne}
          required
          missing={labels.noneSelected}
          options={contracts}
          keyOf={({ condition }) => condition}
          columns={[
            { label: labels.condition, key: "condition" },
            { label: labels.description, key: "description" },
          ]}
          value={() => guarantee.bankGuaranteeContract.map(({ contractId, description }) => ({ condition: contractId, description }))}
          onChange={(chosen) => {
            guarantee.bankGuaranteeContract = chosen.map(({ condition, description }) => ({ contractId: condition, description }));
          }}
        />
      )}
    </Loaded>
  ) : (
    <p>{labels.productFirst}</p>
  ),
);
