/*
 * Shows the user's home page as it's stored, below the buttons to edit it or to give it up for the
 * default. The layout and the ID come from the same reading, and the ID decides which buttons
 * there are.
 */
import { Group } from "@mantine/core";
import { useLayoutEffect } from "react";
import { useDashboard } from "@/framework/component";
import { Loaded } from "@/framework/elements/api/calls/loaded";
import { useReading } from "@/framework/elements/api/calls/use-reading";
import { ConfirmAction } from "@/framework/elements/api/display/confirm-action";
import { ScreenButton } from "@/framework/elements/api/links/screen-button";
import { deleteHome, readHome } from "../own-dashboard";
import { SamplePage } from "../sample-page";
import { nls } from "./texts";

/** The user's own home page, with buttons to change it or to return to the bank's default. */
export function HomeView() {
  // Both the reading and the deletion need this object, and it also carries the name shown in the
  // header.
  const dashboard = useDashboard();
  const home = useReading(() => readHome(dashboard));
  // The name is set in an effect because changing shared state while rendering isn't allowed in
  // React. A layout effect runs before the browser paints, so the previous name doesn't flash up.
  useLayoutEffect(() => {
    dashboard.headerName = nls.myDashboard;
  }, [dashboard]);
  // Without a `dashboardId` there is nothing to delete, so the button for returning to the default
  // is left out.
  return (
    <Loaded reading={home}>
      {({ layout, dashboardId }) => (
        <>
          <Group mb="md">
            <ScreenButton to="dashboard-create">{nls.editMine}</ScreenButton>
            {dashboardId && (
              <ConfirmAction
                own
                label={nls.switchToDefault}
                heading={nls.restore}
                final
                question={nls.confirmRestore}
                transactionName={nls.myDashboard}
                messages={{ AUTO_AUTH: nls.restored }}
                onClick={() => deleteHome(dashboard, dashboardId)}
              />
            )}
          </Group>
          <SamplePage layout={layout} own />
        </>
      )}
    </Loaded>
  );
}
