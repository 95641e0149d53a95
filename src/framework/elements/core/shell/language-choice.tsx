import { NativeSelect } from "@mantine/core";
import { useEffect, useState } from "react";
import { baseService } from "@/framework/base-models/service-base";
import { changeLocale, locale } from "@/framework/nls";
import { nls } from "@/resources/nls/login-form";

interface Locales {
  enumRepresentations: { data: { code: string; description: string }[] }[];
}

const fetchAvailableLocale = (): Promise<Locales> =>
  baseService.fetch({ url: "enumerations/locale", showMessage: false, selfLoader: true });

/** Offers the languages that the bank speaks, once it has said which. */
export function LanguageChoice() {
  const [languages, setLanguages] = useState<{ value: string; label: string }[]>([]);
  useEffect(() => {
    fetchAvailableLocale().then(({ enumRepresentations: [list] }) =>
      setLanguages((list?.data ?? []).map(({ code, description }) => ({ value: code, label: description }))),
    );
  }, []);
  return (
    languages.length > 1 && (
      <NativeSelect
        aria-label={nls.selectLanguage}
        variant="unstyled"
        data={languages}
        value={locale()}
        onChange={(event) => changeLocale(event.currentTarget.value)}
      />
    )
  );
}
