import type { ReactNode } from "react";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import type { DashboardSize } from "@/records/dashboards";
import { nls } from "./dashboard-types.texts";
import { sizes } from "./design";

interface Props {
  value: DashboardSize;
  onChange: (size: DashboardSize) => void;
  children: ReactNode;
}

/** Tabs to choose the screen size for which a dashboard is shown. */
export const SizeBar = (props: Props) => (
  <NavBar label={nls.switchView} options={sizes.map((id) => ({ id, label: nls.sizes[id] }))} {...props} />
);
