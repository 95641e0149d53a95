import { InputBase } from "@mantine/core";
import { IconSelector } from "@tabler/icons-react";
import { type ReactNode, useEffect, useState } from "react";
import type { Enumerated, Enumeration } from "@/base-models/calls/enumeration";
import { unlessFailed } from "@/base-models/calls/unless-failed";
import { changeLocale } from "@/base-models/language";
import { baseService } from "@/base-models/service-base";
import { hasFilledIn } from "@/framework/elements/core/dashboard/entries";
import { locale, speaks } from "@/resources/bundle";
import { nls } from "@/resources/nls/login-form";
import { confirmDiscard } from "./leave-visit";

/**
 * Reads the languages that the bank offers. It doesn't use the code that reads all other lists, as that would only make the login page
 * larger.
 */
async function fetchAvailableLocale(): Promise<readonly Enumerated[]> {
  const answer = await baseService.fetch<Enumeration>({ url: "enumerations/locale", showMessage: false, selfLoader: true });
  return answer.enumRepresentations?.[0]?.data ?? [];
}

/**
 * The names of the languages in the languages themselves. Not every browser knows all of them, and a bank may return them in its own
 * language.
 */
const names: Record<string, string> = {
  ar: "العربية",
  en: "English",
  fr: "Français",
  gu: "ગુજરાતી",
  hi: "हिन्दी",
  kn: "ಕನ್ನಡ",
  ml: "മലയാളം",
  mr: "मराठी",
  or: "ଓଡ଼ିଆ",
  pa: "ਪੰਜਾਬੀ",
  ta: "தமிழ்",
  te: "తెలుగు",
};

interface Props {
  title?: string;
  /** Elements before the choice. They appear together with it, as it would move them if it came later. */
  children?: ReactNode;
}

/** Offers the languages that both the bank and the app speak, once the bank has said which. */
export function LanguageChoice({ title, children }: Props) {
  const [languages, setLanguages] = useState<readonly Enumerated[]>();
  useEffect(() => {
    unlessFailed(fetchAvailableLocale, []).then((list) => setLanguages(list.filter(({ code }) => speaks(code))));
  }, []);
  if (!languages) return null;
  return (
    <>
      {children}
      {languages.length > 1 && (
        // Not the library's own select, as its style sheet for lists would only make the login page larger.
        <InputBase
          component="select"
          pointer
          aria-label={nls.selectLanguage}
          title={title}
          variant="unstyled"
          rightSection={<IconSelector size="1.125rem" stroke={1.5} color="var(--mantine-color-gray-6)" />}
          rightSectionPointerEvents="none"
          value={locale()}
          onChange={(event) => changeLocale(event.currentTarget.value, async () => !hasFilledIn() || confirmDiscard())}
        >
          {languages.map(({ code, description }) => (
            <option key={code} value={code}>
              {names[code] ?? description}
            </option>
          ))}
        </InputBase>
      )}
    </>
  );
}
