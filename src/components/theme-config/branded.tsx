import { MantineProvider } from "@mantine/core";
import { observer } from "mobx-react-lite";
import type { CSSProperties, ReactNode } from "react";
import { cssOf, worn } from "@/framework/brand";
import { styleVariables } from "@/framework/look";
import { nonce } from "@/framework/pages/nonce";
import { theme } from "@/framework/theme";
import type { BrandStyles } from "@/records/brands";
import own from "./branded.module.css";

/**
 * Declares the theme's style variables again on each `Branded` in it. The browser calculates derived values where they are declared, so
 * they would otherwise belong to the page's brand.
 */
export const Brands = ({ children }: { children: ReactNode }) => (
  <MantineProvider
    theme={theme}
    cssVariablesResolver={styleVariables}
    cssVariablesSelector=".branded"
    forceColorScheme="light"
    withGlobalClasses={false}
    getStyleNonce={nonce}
  >
    {children}
  </MantineProvider>
);

interface Props {
  styles: BrandStyles;
  className?: string;
  children: ReactNode;
}

/** Shows its content in a brand's look, regardless of the page's own. */
export const Branded = observer(({ styles, className = "", children }: Props) => {
  const withoutOwn = Object.fromEntries(Object.keys(worn).map((name) => [name, "initial"]));
  return (
    <div
      className={`branded ${own.branded} ${className}`}
      data-mantine-color-scheme="light"
      style={{ ...withoutOwn, ...cssOf(styles) } as CSSProperties}
    >
      {children}
    </div>
  );
});
