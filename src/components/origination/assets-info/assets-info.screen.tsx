import { financialStep } from "../finances";
import { nls } from "./texts";

/** An applicant's assets. */
export default financialStep(
  {
    group: "ASSET",
    list: "assets",
    names: { sent: "assetDetails" },
    types: { url: "financialAssetTypes", name: "financialAssetType" },
    amounts: [{ member: "value", label: nls.assetValue }],
    share: {
      member: "ownershipPercentage",
      label: nls.ownership,
      missing: nls.messages.ownership,
      above: nls.messages.ownershipMinError,
      below: nls.messages.ownershipMaxError,
    },
    texts: {
      all: nls.allAssets,
      primary: nls.primaryAsset,
      additional: nls.additionalAsset,
      add: nls.addAsset,
      another: nls.addAnotherAsset,
      hints: nls.hints,
      none: nls.noAssets,
      theirs: nls.coAppFillDetails,
      limit: nls.limitExceeded,
      type: nls.assetType,
      missingType: nls.messages.assetType,
      help: nls.assetInfoDisclaimer1,
      submit: nls.submitAssets,
    },
  },
  { describedAs: null },
);
