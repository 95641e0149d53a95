import type { Result } from "axe-core";
import { showMessages } from "./messages";

/** Checks the page as it stands for what keeps people out, and writes what it finds on the console. */
export async function runAxe(): Promise<void> {
  const { default: axe } = await import("axe-core");
  const { violations } = await axe.run();
  if (displayAccessibilityIssues(violations)) showMessages(null, ["accessibility_issues_found_see_the_console_for_details"]);
}

/** True if any of the findings is critical or serious. */
function displayAccessibilityIssues(findings: Pick<Result, "description" | "nodes">[]): boolean {
  console.groupCollapsed("Accessibility Report");
  for (const { description, nodes } of findings) {
    console.groupCollapsed(description);
    console.table(
      nodes.map(({ failureSummary, html, impact }) => ({ Summary: failureSummary, Element: html, Impact: impact?.toUpperCase() })),
    );
    console.groupEnd();
  }
  console.groupEnd();
  return findings.some(({ nodes }) => nodes.some(({ impact }) => impact === "critical" || impact === "serious"));
}
