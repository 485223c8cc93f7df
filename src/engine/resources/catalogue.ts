/**
 * The resource catalogue: the JSON file that tells the client what exists, where it lies and what is loaded together.
 * The content build writes it; whoever runs the client with a world of their own writes the same.
 */
export type ResourceType = 'image' | 'sheet' | 'json' | 'text' | 'sound' | 'font' | 'binary';

export interface ResourceEntry {
  type: ResourceType;
  /** below the resource root, with a version query if it has one; or a data address that holds the file itself */
  url: string;
  /** pictures of a sheet, reached as `member` and as `sheet.member` */
  members?: string[];
  /** how a single image stretches: x, y, width and height of the middle piece, such as "20,20,8,8" */
  scale9grid?: string;
}

export interface Catalogue {
  version: string;
  /** by resource name; names end in the kind of file, such as `login_bg2_jpg`, `coms1_json` */
  resources: Record<string, ResourceEntry>;
  /** resource names by group name, in the order of loading */
  groups: Record<string, string[]>;
  /** the catalogue of everything that the first screen does without; its address from this one */
  more?: string;
}
