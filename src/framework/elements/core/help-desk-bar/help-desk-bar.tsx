/*
 * Tells help desk staff whose screens they are looking at. Both parts of the sentence are filled
 * from that user's profile, and the button calls `stopLooking`.
 */
import { format } from "@/base-models/formatters";
import { CallButton } from "@/framework/elements/api/calls/call-button";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { stopLooking } from "@/framework/session/view-as-customer";
import { nls } from "@/resources/nls/header";
import styles from "./help-desk-bar.module.css";

const { labels } = nls.topProfile;

/** Shows the help desk whose screens it sees, with a button that ends this. */
export default ({ dashboard }: { dashboard: DashboardModel }) => {
  // The bar may only be rendered when a profile is loaded. The `!` merely satisfies the compiler
  // and checks nothing at run time.
  const user = dashboard.userData.userProfile!;
  return (
    <aside className={styles.bar}>
      <span>
        {format(labels.helpDeskheading, user)} {format(labels.helpDeskUserName, user)}
      </span>
      <CallButton size="compact-sm" variant="default" onClick={stopLooking}>
        {labels.endHelpDesk}
      </CallButton>
    </aside>
  );
};
