import { baseService } from "@/base-models/service-base";
import { tpinForm } from "@/components/change-tpin/tpin-form";
import { nls } from "@/components/change-tpin/transaction-password.texts";

/** Sets the transaction password of users who have none or have forgotten it. They confirm it with a one-time password. */
export default tpinForm({
  heading: nls.setHeader,
  note: nls.setNote,
  send: (tpin) => baseService.add({ url: "transactionPassword", version: "cz/v1", body: { tpin } }),
});
