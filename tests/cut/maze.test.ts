/*
 * Four walks act on the maze board, and a fifth gives the run up from the entry panel.
 */
import { cutAtEachMessage, type Step } from './cutAtEachMessage.ts';

/** He stands at 5, 2 of a board with four columns; a guard waits on his left. */
const [BACK, GUARD, ABOVE] = [18, 16, 13];
const toBoard: Step = { event: 'openMazeIn' };
const board = (part: string) => `~/maze.PanelMaze/${part}`;

// Cells count from 0, row by row: 5, 2 is (5 - 1) * 4 + (2 - 1) = 17, so left is 16, right 18 and
// above 13.
cutAtEachMessage({
  'a step in the maze': [toBoard, board(`lsGrid/${BACK}`)],
  'a turned slab': [toBoard, board(`lsGrid/${ABOVE}/bnRotate`)],
  'a fight for a cell': [toBoard, board(`lsGrid/${GUARD}`), '~/maze.PanelMazeBattleInfo/btnFight'],
  'something from the pedlar': [toBoard, board('lsEvent/0'), '~/maze.PanelMazeShop/lsItem/0/bnBuy'],
  'a run that ends early': [
    { event: 'openMaze' },
    '~/maze.PanelMazeEntry/gpBns/2',
    '~/maze.PanelMazePreview/bnCloseMaze',
    '~/maze.PanelMazeCloseAlert/bnConfirm',
  ],
});
