import type { ReactNode } from "react";
import { NavBar } from "@/framework/elements/api/links/nav-bar";
import type { ScreenSize } from "@/framework/elements/core/dashboard/layout";
import { nls } from "./dashboard-types.texts";
import { sizes } from "./design";

interface Props {
  value: ScreenSize;
  onChange: (size: ScreenSize) => void;
  children: ReactNode;
}

/** Chooses for which size of screen a dashboard is shown. */
export const SizeBar = (props: Props) => (
  <NavBar label={nls.switchView} options={sizes.map((id) => ({ id, label: nls.sizes[id] }))} {...props} />
);
