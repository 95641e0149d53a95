import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";

/** On a dashboard a calculator is one card: its form with what comes of it. As a page it needs none. */
export const Frame = ({ heading, children }: { heading: string; children: ReactNode }) =>
  useDashboard().isDashboard ? <PageSection heading={heading}>{children}</PageSection> : children;
