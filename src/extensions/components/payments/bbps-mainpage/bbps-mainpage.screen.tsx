import { portalScreen } from "@/framework/elements/api/links/portal-screen";
import { nls } from "../bbps-mainpage.texts";

/** Links to external pages where customers pay bills and taxes. */
export default portalScreen(
  nls.bbpsHeader,
  {
    REDIRECTION_BBPS: nls.clickHereBBPS,
    REDIRECTION_BILLDESK: nls.clickHereBillDesk,
    ONLINE_TAX_URL: nls.clickHereTaxPay,
    DIRECT_TAX_URL: nls.clickHereTaxChallan,
  },
  {
    redirectionMsg: {
      REDIRECTION_BBPS: nls.popupMessage,
      REDIRECTION_BILLDESK: nls.popupMessageBillDesk,
      ONLINE_TAX_URL: nls.popupMessageTaxPay,
      DIRECT_TAX_URL: nls.popupMessageTaxChallan,
    },
    confirm: nls.ok,
    cancel: nls.cancel,
  },
);
