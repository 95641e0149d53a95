import type { ReactNode } from "react";
import { useDashboard } from "@/framework/component";
import { PageSection } from "@/framework/elements/api/display/page-section";

/** Puts a calculator into a section with a heading if it's on a dashboard. A page of its own already has the heading. */
export const Frame = ({ heading, children }: { heading: string; children: ReactNode }) =>
  useDashboard().isDashboard ? <PageSection heading={heading}>{children}</PageSection> : children;
