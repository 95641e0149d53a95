/*
 * Renders a few lines about the signed-in user from the dashboard's observable state, and renders
 * them again when the observed values change. Without a profile, it shows nothing.
 */
import { observer } from "mobx-react-lite";
import { configuration } from "@/base-models/constants/constants";
import { format, formatDate, withLabel } from "@/base-models/formatters";
import type { DashboardModel } from "@/framework/elements/core/dashboard/dashboard";
import { useEntities } from "@/framework/elements/core/entity-switch/use-entities";
import { nls } from "@/resources/nls/menu";
import styles from "./menu.module.css";

const views: Record<string, string> = nls.roles;

/** Shows the user's name, role and business unit, and the last login, so that they notice if it was another person's. */
export const Greeting = observer(({ dashboard }: { dashboard: DashboardModel }) => {
  const { currentRole, appData } = dashboard;
  const profile = dashboard.userData.userProfile;
  const entities = useEntities(dashboard);
  // Must stay below `useEntities`, since React needs the same hooks in each rendering, with or
  // without a profile.
  if (!profile) return null;
  const lastLoginDate = formatDate(profile.lastLoginTime ?? "", "dateTimeFormat");
  // A role without a text of its own falls back to that of the user's segment; if that is missing
  // too, the line is left out.
  const view = views[currentRole] ?? views[appData.segment];
  // Falls back to the first entity if none matches the configured one.
  const entity = entities.find(({ value }) => value === configuration.currentEntity) ?? entities[0];
  return (
    <div className={styles.greeting}>
      <strong>{format(nls.welcome, profile)}</strong>
      {lastLoginDate && <span>{format(nls.lastLogin, { lastLoginDate })}</span>}
      {view && (
        <span>
          {nls.roles.currentView} {view}
        </span>
      )}
      {entities.length > 1 && <span>{withLabel(nls.entity.currentView, entity?.label ?? "")}</span>}
    </div>
  );
});
