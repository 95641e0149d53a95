import { Button, type ButtonProps } from "@mantine/core";
import type { ReactNode } from "react";
import { mayPrint } from "@/base-models/platform";
import { useDashboard } from "@/framework/component";

/** A button that prints the page. It's hidden if the device can't print. */
export function PrintButton(props: ButtonProps & { children: ReactNode }) {
  const dashboard = useDashboard();
  return mayPrint && <Button variant="default" {...props} onClick={dashboard.print} />;
}
