// What the app needs changed in installed packages. Runs after each install; only Node's own modules may be used here.
import fs from 'node:fs'

const PDF = 'node_modules/react-native-pdf'
const VIEW = `${PDF}/android/src/main/java/org/wonday/pdf/PdfView.java`

/** In each file, lines that are followed or replaced by others. */
const PATCHES = [
  // Each page as large as it can be, also in a file of mixed sizes, and its size told with its number.
  [VIEW, '.pageFitPolicy(this.fitPolicy)\n', '.pageFitPolicy(this.fitPolicy).fitEachPage(true)\n'],
  [
    VIEW,
    '"pageChanged|"+page+"|"+numberOfPages);',
    '"pageChanged|"+page+"|"+numberOfPages+"|"+getPageSize(page-1).getWidth()+"|"+getPageSize(page-1).getHeight());',
  ],
  [
    `${PDF}/index.js`,
    'this.props.onPageChanged(Number(message[1]), Number(message[2]));',
    'this.props.onPageChanged(Number(message[1]), Number(message[2]), {width: Number(message[3]), height: Number(message[4])});',
  ],
  // A page that was not reached by a swipe comes to the middle as well.
  [VIEW, 'this.jumpTo(page);\n', 'this.jumpTo(page);\n        this.performPageSnap();\n'],
  [
    VIEW,
    '        WritableMap event = Arguments.createMap();\n\n        //create a new json Object',
    '        this.post(this::performPageSnap);\n\n        WritableMap event = Arguments.createMap();\n\n        //create a new json Object',
  ],
  // A dialog that closes gives the focus back to the last field, but leaves the page where the user has scrolled it.
  [
    'node_modules/react-native-web/dist/exports/Modal/ModalFocusTrap.js',
    'UIManager.focus(lastFocusedElementOutsideTrap);',
    'lastFocusedElementOutsideTrap.focus({ preventScroll: true });',
  ],
]

/** Fails when a package has changed so that a patch no longer fits. */
export function patchPackages() {
  for (const [file, before, after] of PATCHES) {
    const text = fs.readFileSync(file, 'utf8')
    if (text.includes(after)) continue
    if (!text.includes(before)) throw new Error(`A patch no longer fits ${file}: see scripts/patches.mjs`)
    // A new file: the old one may be shared with other copies of the project.
    fs.writeFileSync(
      `${file}.new`,
      text.replace(before, () => after),
    )
    fs.renameSync(`${file}.new`, file)
  }
}
