import type { Plugin } from "vite";

/** Colours that the library brings along and no element of ours has, or not by their use. */
const unused = /^--mantine-color-((pink|violet|indigo|lime)-|(dark|grape|blue|cyan|teal)-[a-z]|\w+-outline)/;

/**
 * Writes the theme's style variables into the built style sheet, in place of the library's own. It would work them out in each page anew and write
 * them beside its own. For a brand's preview they stand a second time, since what follows from its values is worked out where it is declared.
 */
export const themeStyles = (): Plugin => ({
  name: "theme-styles",
  apply: "build",
  enforce: "pre",
  transform: {
    filter: { id: /@mantine\/.*\/(MantineCssVariables\.mjs|default-css-variables\.layer\.css)$/ },
    async handler(_, id) {
      if (id.endsWith(".mjs")) return { code: "export const MantineCssVariables = () => null;", map: null };
      const { defaultCssVariablesResolver, DEFAULT_THEME, mergeMantineTheme } = await import("@mantine/core");
      const { styleVariables, theme } = await import("../../src/framework/theme.ts");
      const whole = mergeMantineTheme(DEFAULT_THEME, theme);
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
