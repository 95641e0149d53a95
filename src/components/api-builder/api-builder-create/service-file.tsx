/*
 * Copies the name and the text of a chosen JSON file into the service. The file field works with
 * `File` objects while the service keeps strings, so a local observable holds the files and `take`
 * carries each choice over.
 */
import { observable } from "mobx";
import { observer } from "mobx-react-lite";
import { useState } from "react";
import { field } from "@/framework/elements/api/fields/field";
import { FileInput, KB } from "@/framework/elements/api/fields/file-input";
import { nls } from "../api-builder.texts";
import type { ApiService } from "../model";

/** Takes an example of a request to the service from a file. */
export const ServiceFile = observer(({ service }: { service: ApiService }) => {
  const { fileName, fileContent } = service;
  // Built once, from the stored strings, so that a service that has a file starts with it in the
  // field. With `deep: false`, MobX tracks the replacement of the array but doesn't convert its
  // content.
  const [chosen] = useState(() => observable({ files: fileName ? [new File([fileContent], fileName)] : [] }, {}, { deep: false }));
  // If the file is removed, `file` is undefined and both strings become empty.
  const take = async ([file]: File[]) => Object.assign(service, { fileName: file?.name ?? "", fileContent: (await file?.text()) ?? "" });
  return <FileInput label={nls.service.file} types={["json"]} maxSize={100 * KB} {...field(chosen, "files", take)} />;
});
