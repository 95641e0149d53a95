import { Review } from "@/framework/elements/api/forms/review";
import { reviewScreen } from "@/framework/elements/api/forms/review-screen";
import { levelIds } from "../levels";
import { levelNames } from "./limit-rows";
import { createBankCustomLimits, type Revision } from "./request";
import { nls } from "./texts";

const texts = nls.BankCustomLimits;

export default reviewScreen((data: Revision) => (
  <Review
    transactionName={texts.transactionName}
    banner={texts.confirmScreenheader}
    onConfirm={() => createBankCustomLimits(data)}
    rows={[
      { heading: texts.limitsChanged },
      { label: texts.username, value: data.userId },
      { label: texts.accessPoints, value: data.accessPointValue },
      { label: texts.transaction, value: data.transactionName },
      { label: texts.effectiveDate, value: data.effectiveDate },
      { label: texts.endDate, value: data.expiryDate },
      ...data.limitPackageDTOList.flatMap(({ accessPointGroupType, targetLimitLinkages }) =>
        targetLimitLinkages.flatMap(({ target, limits }) => [
          { heading: levelNames[levelIds[accessPointGroupType][target.type.id]] },
          ...limits.flatMap(({ periodicity, maxAmount, maxCount }) => [
            { label: texts[periodicity!].amount, value: maxAmount ?? texts.notChanged },
            { label: texts[periodicity!].count, value: maxCount ?? texts.notChanged },
          ]),
        ]),
      ),
    ]}
  />
));
