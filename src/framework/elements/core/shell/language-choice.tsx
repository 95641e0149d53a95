import { NativeSelect } from "@mantine/core";
import { useEffect, useState } from "react";
import { changeLocale } from "@/base-models/language";
import { baseService } from "@/base-models/service-base";
import { locale, speaks } from "@/resources/bundle";
import { nls } from "@/resources/nls/login-form";

interface Locales {
  enumRepresentations: { data: { code: string; description: string }[] }[];
}

const fetchAvailableLocale = (): Promise<Locales> =>
  baseService.fetch({ url: "enumerations/locale", showMessage: false, selfLoader: true });

/** Offers the languages that both the bank and the app speak, once the bank has said which. */
export function LanguageChoice({ title }: { title?: string }) {
  const [languages, setLanguages] = useState<{ value: string; label: string }[]>([]);
  useEffect(() => {
    fetchAvailableLocale().then(({ enumRepresentations: [list] }) =>
      setLanguages(
        (list?.data ?? []).filter(({ code }) => speaks(code)).map(({ code, description }) => ({ value: code, label: description })),
      ),
    );
  }, []);
  return (
    languages.length > 1 && (
      <NativeSelect
        aria-label={nls.selectLanguage}
        title={title}
        variant="unstyled"
        data={languages}
        value={locale()}
        onChange={(event) => changeLocale(event.currentTarget.value)}
      />
    )
  );
}
