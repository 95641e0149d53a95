import { MantineProvider } from "@mantine/core";
import { render } from "@testing-library/react";
import type { ReactNode } from "react";
import { Dashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";

/** Shows elements as a screen would. Of the dashboard only what is given exists. */
export const show = (elements: ReactNode, dashboard: Partial<DashboardContext> = {}) =>
  render(
    <MantineProvider env="test">
      <Dashboard value={dashboard as DashboardContext}>{elements}</Dashboard>
    </MantineProvider>,
  );
