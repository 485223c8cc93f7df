// the package's types belong to its main entry, which plain Node cannot load
declare module 'maxrects-packer/dist/maxrects-packer.mjs' {
  export * from 'maxrects-packer';
}
