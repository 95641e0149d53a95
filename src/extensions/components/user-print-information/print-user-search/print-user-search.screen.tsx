import { concluded, printPage } from "@/components/user-print-information/print-page";
import { nls } from "../user-print-information.texts";

/** Sends passwords by letter, by e-mail or both, as chosen for each user. */
export default printPage({
  ...nls,
  done(answer, dashboard, chosen): Promise<void> {
    const sentBy = (["email", "print"] as const).map((way) => ({
      label: nls.ways[way],
      value: [...new Set(chosen[way].map(({ userName }) => userName))],
    }));
    return dashboard.loadComponent("confirm-screen-print", concluded(answer, sentBy));
  },
});
