import { concluded, printPage } from "../print-page";
import { nls } from "../user-print-information.texts";

export default printPage({
  partyId: nls.fieldname.partyId,
  done: (answer, dashboard): Promise<void> => dashboard.loadComponent("confirm-screen", concluded(answer)),
});
