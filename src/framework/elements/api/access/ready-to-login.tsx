import { Button } from "@mantine/core";
import { type ReactNode, useEffect } from "react";
import { useDashboard } from "@/framework/component";
import { OutcomeBanner } from "../display/outcome-banner";
import { toLogin } from "./visitor";

interface Props {
  title: string;
  /** The text of the button that leads to the login page. */
  login: string;
  children: ReactNode;
}

/** The last page for visitors who can now log in, e.g. after a registration. They can't go back from it. */
export function ReadyToLogin({ title, login, children }: Props) {
  const dashboard = useDashboard();
  useEffect(() => {
    dashboard.isConfirmScreenVisited = true;
  }, [dashboard]);
  return (
    <>
      <OutcomeBanner title={title}>{children}</OutcomeBanner>
      <Button size="md" mt="md" onClick={() => toLogin()}>
        {login}
      </Button>
    </>
  );
}
