import { baseService } from "@/base-models/service-base";
import { tpinForm } from "@/components/change-tpin/tpin-form";
import { nls } from "@/components/change-tpin/transaction-password.texts";

/** For who has no transaction password yet, or has forgotten it: a one-time password proves who it is. */
export default tpinForm({
  heading: nls.setHeader,
  note: nls.setNote,
  send: (tpin) => baseService.add({ url: "transactionPassword", version: "cz/v1", body: { tpin } }),
});
