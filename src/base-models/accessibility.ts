import type { Result } from "axe-core";
import { showMessages } from "./messages";

/** Checks the present page for accessibility issues and lists them in the console. Serious ones also show a message. */
export async function runAxe(): Promise<void> {
  const { default: axe } = await import("axe-core");
  const { violations } = await axe.run();
  if (displayAccessibilityIssues(violations)) showMessages(null, ["accessibility_issues_found_see_the_console_for_details"]);
}

/** Lists the findings in the console. Returns true if any of them is critical or serious. */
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
