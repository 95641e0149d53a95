import { MantineProvider } from "@mantine/core";
import { render } from "@testing-library/react";
import type { ReactNode } from "react";
import { Dashboard } from "@/framework/component";
import type { DashboardContext } from "@/framework/dashboard-context";

/** Shows elements as a screen would. The dashboard has only the given members. */
export const show = (elements: ReactNode, dashboard: Partial<DashboardContext> = {}) =>
  render(
    <MantineProvider env="test">
      <Dashboard value={dashboard as DashboardContext}>{elements}</Dashboard>
    </MantineProvider>,
  );
