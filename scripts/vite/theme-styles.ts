import type { Plugin } from "vite";

/** The library's colour variables that no element uses: whole colours, some shades, and some colours for a purpose. */
const unused =
  /^--mantine-color-((pink|indigo|lime)-|(cyan|teal)-[0-8]|grape-[0-35-8]|violet-[0-79]|(dark|grape|cyan|teal|violet)-[a-z]|blue-(?!(light(-color)?|filled)$)[a-z]|\w+-outline)/;

/** Code that only contains the names of the colours' style variables, not the colours themselves. */
const named = (colours: string[]) => `
  const shadesOf = (name) => [name, Array.from({ length: 10 }, (_, shade) => \`var(--mantine-color-\${name}-\${shade})\`)];
  export const look = {
    white: "var(--mantine-color-white)",
    black: "var(--mantine-color-black)",
    colors: Object.fromEntries("${colours.join(" ")}".split(" ").map(shadesOf)),
  };
  export const styleVariables = undefined;`;

/**
 * Writes the theme's style variables into the built style sheet, in place of the library's own. Otherwise, the library would calculate them
 * in every page, and add them to its own ones. They are declared twice, for the page and for previews of a brand, because values that
 * depend on others are calculated where they are declared. The data that they are made of stays out of the pages' scripts.
 */
export const themeStyles = (): Plugin => ({
  name: "theme-styles",
  apply: "build",
  enforce: "pre",
  transform: {
    filter: {
      id: /@mantine\/.*\/(MantineCssVariables\.mjs|default-colors\.mjs|default-css-variables\.layer\.css)$|\/framework\/look\.ts$/,
    },
    async handler(_, id) {
      if (id.endsWith("MantineCssVariables.mjs")) return { code: "export const MantineCssVariables = () => null;", map: null };
      if (id.endsWith("default-colors.mjs")) return { code: "export const DEFAULT_COLORS = {};", map: null };
      const { defaultCssVariablesResolver, DEFAULT_THEME, mergeMantineTheme } = await import("@mantine/core");
      const { styleVariables } = await import("../../src/framework/look.ts");
      const { theme } = await import("../../src/framework/theme.ts");
      const whole = mergeMantineTheme(DEFAULT_THEME, theme);
      if (id.endsWith("look.ts")) return { code: named(Object.keys(whole.colors)), map: null };
      const [common, own] = [defaultCssVariablesResolver(whole), styleVariables(whole)];
      const declared = (variables: Record<string, string>) =>
        Object.entries(variables)
          .filter(([name]) => !unused.test(name))
          .map(([name, value]) => `${name}: ${value};`)
          .join("");
      const rules = `:root, .branded { ${declared({ ...common.variables, ...common.light, ...own.variables, ...own.light })} }`;
      return { code: `@layer mantine { ${rules} }`, map: null };
    },
  },
});
