import { Button, Spoiler } from "@mantine/core";
import { observer } from "mobx-react-lite";
import { createContext, type ReactNode, useContext, useLayoutEffect } from "react";
import { withLabel } from "@/base-models/formatters";
import { NamedComponent } from "@/framework/component";
import { type ComponentParams, type Screen, type ScreenOptions, screen } from "@/framework/screen";
import { nls as generic } from "@/resources/nls/generic";
import { nls } from "@/resources/nls/segment-review";
import { PageSection } from "../display/page-section";
import { RowSections, type SectionedRows } from "../display/row-sections";
import styles from "./segment.module.css";

/** A long application that is filled in segment by segment. All segments share this record. */
export interface Application<Payload extends object = object, Data extends object = object> {
  productData: {
    /** The application as it is sent. */
    payload: Payload;
    /** Data from the screen that opened the application. */
    data: Data;
  };
  /** The handler of the current segment. */
  successHandler?: () => unknown;
  /** Creates a segment's view model, which adds its initial values to the payload. */
  begin?: <ViewModel>(segment: () => ViewModel) => ViewModel;
}

/** The optional members of a segment's view model. */
interface Segment {
  /** Saves what isn't in the payload yet, such as files. If it fails, the user stays in the segment. */
  successHandler?: () => unknown;
}

interface Faces<ViewModel> {
  fields: (vm: ViewModel) => ReactNode;
  /** The entries as rows, for segments that are only read. */
  rows: (vm: ViewModel) => SectionedRows;
}

/** The application that is being filled in. Null if its segments are only read. */
const Filling = createContext<Application | null>(null);

const Face = observer(<ViewModel extends object>({ vm, fields, rows }: Faces<ViewModel> & { vm: ViewModel }) => {
  const application = useContext(Filling);
  useLayoutEffect(() => {
    if (!application) return;
    application.successHandler = (vm as Segment).successHandler;
    return () => {
      application.successHandler = undefined;
    };
  }, [application, vm]);
  return application ? fields(vm) : <RowSections rows={rows(vm)} />;
}) as <ViewModel extends object>(props: Faces<ViewModel> & { vm: ViewModel }) => ReactNode;

/** Creates the screen of a segment. It shows fields or, if the application is only read, rows. */
export const segment = <Payload extends object, Data extends object, ViewModel extends object>(
  viewModel: (params: ComponentParams<object, Application<Payload, Data>>) => ViewModel,
  { reads, ...faces }: Faces<ViewModel> & Pick<ScreenOptions<ViewModel>, "reads">,
): Screen =>
  screen(
    (params: ComponentParams<object, Application<Payload, Data>>) => {
      const segment = () => viewModel(params);
      return params.rootModel.begin?.(segment) ?? segment();
    },
    (vm) => <Face vm={vm} {...faces} />,
    { reads },
  );

export const SegmentForm = ({ name, application }: { name: string; application: Application }) => (
  <Filling value={application}>
    <NamedComponent name={name} rootModel={application} />
  </Filling>
);

interface SummaryProps {
  segments: readonly { id: string; label: string }[];
  application: Application;
  onEdit?: (id: string) => void;
  /** True to show everything in full, as the reader decides on it. */
  whole?: boolean;
}

/** Shows the segments of an application for reading. Long ones are cut short until the user asks for more. */
export const SegmentSummary = ({ segments, application, onEdit, whole }: SummaryProps) =>
  segments.map(({ id, label }) => (
    <PageSection
      key={id}
      heading={label}
      aside={
        onEdit && (
          <Button variant="subtle" aria-label={withLabel(generic.common.edit, label)} onClick={() => onEdit(id)}>
            {generic.common.edit}
          </Button>
        )
      }
    >
      {whole ? (
        <div className={styles.summary}>
          <NamedComponent name={id} rootModel={application} />
        </div>
      ) : (
        <Spoiler maxHeight={240} showLabel={nls.showMore} hideLabel={nls.showLess} className={styles.summary}>
          <NamedComponent name={id} rootModel={application} />
        </Spoiler>
      )}
    </PageSection>
  ));
