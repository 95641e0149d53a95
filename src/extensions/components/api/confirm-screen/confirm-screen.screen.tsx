import { configuration } from "@/base-models/constants/constants";
import { confirmTemplate } from "@/framework/elements/api/confirm-screen/confirm-template";
import { type OpenTransaction, openTransaction } from "@/framework/elements/api/confirm-screen/open-transaction";
import { confirmScreen } from "@/framework/elements/api/confirm-screen/view-model";
import { screen } from "@/framework/screen";

/** Opens a retail customer's next screen after a confirmation: as a tab of the accounts area, unless `accountsArea` is false. */
const openForRetail: OpenTransaction = (dashboard, component, family, moduleURL, accountsArea = true, data = undefined) => {
  dashboard.isConfirmScreenVisited = false;
  if (accountsArea)
    dashboard.loadComponent("manage-accounts", { defaultTab: component, applicationType: family, moduleURL, isSuccess: true });
  else dashboard.loadNamed(`${family}/${component}`, data && { data });
};

export default screen(
  confirmScreen((...place) => (configuration.userSegment === "RETAIL" ? openForRetail : openTransaction)(...place)),
  confirmTemplate,
);
